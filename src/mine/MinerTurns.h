#pragma once

// How much of a miner's blow that is too strong for one ore counts for several. Those who take turns strike harder, but
// break no more in a minute than if each struck whenever he could.
float ShareForSeveralOres(int hahmoInd);
