#include "engine/render/ParticleSystem.h"

#include <algorithm>
#include <cmath>

#include "engine/data/Define.h"
#include "engine/numbers/Random.h"
#include "engine/objects/Time.h"
#include "engine/render/Painter.h"

DEFINE_COMPONENT(ParticleSystem)

namespace {

float Between(Vector2 ends) {
    return Random::Range(ends.x, ends.y);
}

Vector2 PlaceIn(ParticleShape shape, Vector2 size) {
    switch (shape) {
        case ParticleShape::point:
            return {};
        case ParticleShape::box:
            return Vector2{Between({-0.5f, 0.5f}), Between({-0.5f, 0.5f})} * size;
        case ParticleShape::ellipse:
            return Vector2::Towards(Between({0, 360})) * std::sqrt(Between({0, 0.25f})) * size;
        case ParticleShape::rim:
            return Vector2::Towards(Between({0, 360})) * 0.5f * size;
    }
    return {};
}

// The value at this share of a particle's life.
template <class T>
T Along(const std::vector<T>& values, float share, T without) {
    if (values.empty()) return without;
    float place = share * (values.size() - 1);
    size_t index = std::min(size_t(place), values.size() - 1), next = std::min(index + 1, values.size() - 1);
    float rest = place - index;
    if constexpr (std::is_same_v<T, Color>) {
        const Color &a = values[index], &b = values[next];
        return {std::lerp(a.r, b.r, rest), std::lerp(a.g, b.g, rest), std::lerp(a.b, b.b, rest),
                std::lerp(a.a, b.a, rest)};
    } else {
        return std::lerp(values[index], values[next], rest);
    }
}

}  // namespace

void ParticleSystem::OnEnable() {
    Renderer::OnEnable();
    if (playWhenShown) Play();
}

void ParticleSystem::OnDisable() {
    Renderer::OnDisable();
    Stop();
    Clear();
}

void ParticleSystem::Play() {
    playing = true;
    time = due = 0;
}

void ParticleSystem::Clear() {
    particles.clear();
    cloud = nowhere;
    ForgetBounds();
}

void ParticleSystem::Emit(int count) {
    if (sprites.empty()) return;
    Matrix pose = local ? Matrix() : Object().ToWorld();
    float scale = std::hypot(pose.xy, pose.yy);
    for (int i = 0; i < count; i++) {
        Particle particle;
        particle.position = pose * PlaceIn(shape, shapeSize);
        particle.velocity = pose * (Vector2::Towards(Between(direction)) * Between(speed)) - Vector2{pose.dx, pose.dy};
        particle.age = 0;
        particle.life = std::max(Between(life), 0.001f);
        particle.size = Between(size) * scale;
        particle.angle = Between(angle);
        particle.spin = Between(spin);
        particle.sprite = sprites[Random::Range(0, int(sprites.size()))].Get();
        if (particle.sprite) particles.push_back(particle);
    }
}

void ParticleSystem::EmitDue(float from, float to) {
    due += rate * (to - from);
    Emit(int(due));
    due -= std::floor(due);
    for (const ParticleBurst& burst : bursts)
        if (burst.time >= from && burst.time < to) Emit(burst.count);
}

void ParticleSystem::OnUpdate() {
    float seconds = Time::Delta();
    if (!particles.empty()) Move(seconds);
    while (playing && seconds > 0) {
        float until = std::min(time + seconds, duration);
        EmitDue(time, until);
        seconds -= until - time;
        time = until;
        if (time < duration) break;
        time = 0;
        playing = loop && duration > 0;
    }
    if (particles.empty()) return;

    float growth = 1;
    for (float value : sizeOverLife) growth = std::max(growth, value);
    cloud = nowhere;
    for (const Particle& particle : particles) {
        // However it is turned, no part of it is farther away than this.
        Vector2 reach = Vector2{1, 1} * (particle.sprite->size.Length() * particle.size * growth);
        cloud = cloud.Around({particle.position - reach, particle.position + reach});
    }
    ForgetBounds();
}

void ParticleSystem::Move(float seconds) {
    std::erase_if(particles, [&](Particle& particle) { return (particle.age += seconds) >= particle.life; });
    if (particles.empty()) Clear();
    float kept = std::exp(-drag * seconds);
    for (Particle& particle : particles) {
        particle.velocity = particle.velocity * kept - Vector2{0, gravity * seconds};
        particle.position += particle.velocity * seconds;
        particle.angle += particle.spin * seconds;
    }
}

Box ParticleSystem::WorldBounds() const {
    return local && !particles.empty() ? Object().ToWorld().Bounds(cloud) : cloud;
}

void ParticleSystem::Draw(Painter& painter, const Camera&) {
    Matrix pose = local ? Object().ToWorld() : Matrix();
    for (const Particle& particle : particles) {
        float share = particle.age / particle.life;
        float scale = particle.size * Along(sizeOverLife, share, 1.f);
        Vector2 side = Vector2::Towards(particle.angle) * scale;
        Matrix matrix{side.x, -side.y, side.y, side.x, particle.position.x, particle.position.y};
        painter.Draw(*particle.sprite, pose * matrix, Along(colorOverLife, share, Color()), material.get());
    }
}
