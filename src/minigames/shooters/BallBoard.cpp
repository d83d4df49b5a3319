/*
 * Reads the hanging balls afresh from the board's active children whenever it is asked, so no list
 * has to be kept in step. For the rules, the balls are turned into plain places, colours and
 * marks; the answer comes back as numbers, which are turned into balls again.
 */
#include "minigames/shooters/BallBoard.h"

#include "engine/Class.h"

COMPONENT(QM_Common::Shooters::BallBoard)

namespace QM_Common::Shooters {

using Balls = List<Ref<BallColor>>;

namespace {

Sky SkyOf(const Balls& balls) {
  Sky sky;
  for (const auto& ball : balls) {
    sky.places.push_back(ball->Owner().Position().Flat());
    sky.colors.push_back(static_cast<int>(ball->Color));
    sky.isTop.push_back(ball->isTopConnected);
  }
  return sky;
}

Balls Some(const Balls& balls, const std::vector<int>& numbers) {
  Balls some;
  // The numbers hold only for the very list from which the sky was made.
  for (const int number : numbers) some.Add(balls[number]);
  return some;
}

}  // namespace

Balls BallBoard::Balls() const {
  List<Ref<BallColor>> balls;
  for (int i = 0; i < Owner().ChildCount(); ++i)
    if (const Object& child = Owner().Child(i); child.IsActive()) balls.Add(child.Get<BallColor>());
  return balls;
}

std::vector<engine::Vector2> BallBoard::Places() const {
  std::vector<engine::Vector2> places;
  for (int i = 0; i < Owner().ChildCount(); ++i)
    if (const Object& child = Owner().Child(i); child.IsActive()) places.push_back(child.Position().Flat());
  return places;
}

Balls BallBoard::OnLine(const Object& line) const {
  List<Ref<BallColor>> found;
  // With the default grid, rows are 0.5 apart, so a line at a row's height takes in that row and
  // not its neighbours, which lie beyond 0.28.
  for (const auto& ball : Balls())
    if (std::abs(ball->Owner().Position().y - line.Position().y) < ballRadius) found.Add(ball);
  return found;
}

void BallBoard::Hang(BallColor& ball) {
  ball.Owner().SetParent(&Owner());
  ball.Owner().SetPosition(gridHex.CentreAt(ball.Owner().Position().Flat()));
}

Balls BallBoard::GroupOf(const BallColor& ball) const {
  const List<Ref<BallColor>> all = Balls();
  // The ball must hang here already, or it has no number from which to start.
  return Some(all, SkyOf(all).GroupOf(all.IndexWhere([&](const auto& one) { return one == &ball; })));
}

Balls BallBoard::Loose() const {
  const List<Ref<BallColor>> all = Balls();
  return Some(all, SkyOf(all).Loose());
}

}  // namespace QM_Common::Shooters
