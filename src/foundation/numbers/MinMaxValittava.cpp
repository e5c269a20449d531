#include "foundation/numbers/MinMaxValittava.h"

#include "engine/numbers/Random.h"
#include "foundation/texts/FormatExtensions.h"

template <class Number>
Number MinMaxChoice<Number>::Arvo() const {
    return mode == MinMaxRandomState::scalar ? max : Random::Range(min, max);
}

template struct MinMaxChoice<float>;
template struct MinMaxChoice<double>;
template struct MinMaxChoice<BigDouble>;

std::string MinMaxValittava::MuotoileKesto() const {
    std::string longest = FormatTime(max, false);
    return mode == MinMaxRandomState::scalar ? longest : FormatTime(min, false) + "-" + longest;
}
