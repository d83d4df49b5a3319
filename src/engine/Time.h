#pragma once

// The clock of the frame loop. Game time stands still while the scale is 0; real time goes on.
namespace engine::Time {

double Now();   // game seconds since the start, at the beginning of this frame
double Real();  // real seconds since the start
float Delta();  // game seconds of this frame
float RealDelta();
int FrameCount();
float Scale();  // 0 while something holds the game
void SetScale(float scale);
void SetHeld(bool held);  // by engine::Hold only
constexpr float physicsStep = 0.02f;
// The most frames that a window shows in a second; without a window it means nothing.
constexpr int usualFrameRate = 60;
int FrameRate();
void SetFrameRate(int framesPerSecond);

void Advance(double seconds);  // the frame loop only

}  // namespace engine::Time
