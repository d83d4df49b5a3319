#pragma once
#include <optional>
#include <span>
#include <typeinfo>

#include "engine/Component.h"
#include "engine/Numbers.h"
#include "engine/SceneEvent.h"

// Makes a component known to scenes by its name. One line in the .cpp file of each class, abstract bases too. A class
// with `static constexpr bool onlyFullName = true;` leaves its short name to another one.
#define COMPONENT(...) static const engine::Registration<__VA_ARGS__> ENGINE_JOIN(registration, __COUNTER__);

#define ENGINE_JOIN(a, b) ENGINE_JOIN2(a, b)
#define ENGINE_JOIN2(a, b) a##b

namespace engine {

class Report;

// One operation that a scene may call.
struct Operation {
  using Parameters = std::vector<const Type*>;  // null where a form takes values of several types
  std::string_view name;
  std::vector<Parameters> forms;  // one for each number of arguments that the operation takes, the shortest first
  // Calls the operation on `self`; throws std::invalid_argument when the arguments fit no form.
  Value (*call)(Entity& self, std::span<const Value> arguments);
};

// A class of which the first instance stays.
struct KeptClass {
  Keep how;
  Component* (*instance)();
  void (*setInstance)(Component&);
};

// What scenes, saves and the frame loop know of a component class.
class Class {
 public:
  static const Class* Of(const std::type_info& type);
  static const Class* Of(const Component& component) { return Of(typeid(component)); }
  template <class T>
  static const Class& Of() {
    return *Of(typeid(T));
  }
  // By full name, or by short name where only one class has it.
  static const Class* Named(std::string_view name);
  static std::string_view ShortName(std::string_view name);
  static const std::vector<Class*>& All();

  bool Is(const Class& base) const;
  Component* Lasting() const;  // the instance that changes of scene leave alone, once it was created
  // Fields and operations with those of the bases, bases first.
  const std::vector<Member>& Members() const;
  const Member* FindMember(std::string_view name) const;
  const std::vector<const Operation*>& Operations() const;
  const Operation* FindOperation(std::string_view name) const;
  const Component& Sample() const;  // with every field at its default

  std::string_view name;  // with its namespace
  const std::type_info* type = nullptr;
  std::unique_ptr<Component> (*make)() = nullptr;  // none for an abstract class
  int order = 0;
  unsigned calls = 0;  // the life-cycle calls that it answers: bits of LifeCall
  std::optional<KeptClass> kept;
  bool onlyFullName = false;  // its short name belongs to another class
  void (*ownFields)(MemberList& list, Component& component) = nullptr;
  EmptyFields (*mayBeEmpty)() = nullptr;  // of the base, when the class itself says nothing
  std::vector<Operation> ownOperations;
  void (*check)(Component& component, Report& report) = nullptr;

 private:
  const Class* Base() const;
  mutable std::vector<Member> members;
  mutable std::vector<const Operation*> operations;
  mutable std::unique_ptr<Component> sample;
};

const std::vector<Operation>& ObjectOperations();
// An operation of the object, or of the component's class.
const Operation* FindOperation(const Entity& target, std::string_view name);

namespace detail {

void AddClass(std::unique_ptr<Class> added);

// Stands for an argument while the compiler chooses among several forms.
struct AnyArgument {
  const Value* value;
  template <class T>
    requires(!std::is_reference_v<T>)
  operator T() const {
    return value->As<std::remove_const_t<T>>();
  }
};

// Stands for an argument that is exactly of this type.
template <class T>
struct Argument {
  template <class Wanted>
    requires std::is_same_v<std::remove_const_t<Wanted>, T>
  operator Wanted() const;
};

template <class Result>
Value Answer(Entity& self, Result&& result) {
  using R = std::decay_t<Result>;
  if constexpr (std::is_same_v<R, Routine>) {
    StartListener(static_cast<Component&>(self), std::move(result));
    return {};
  } else if constexpr (std::is_enum_v<R>) {
    return static_cast<int>(result);
  } else if constexpr (std::is_constructible_v<Value, R>) {
    return Value(std::forward<Result>(result));
  } else {
    return {};
  }
}

template <class C, class Call, class... Arg>
Value Apply(Entity& self, Arg&&... args) {
  using Result = std::invoke_result_t<Call, C&, Arg...>;
  if constexpr (std::is_void_v<Result>) {
    Call()(static_cast<C&>(self), std::forward<Arg>(args)...);
    return {};
  } else {
    return Answer(self, Call()(static_cast<C&>(self), std::forward<Arg>(args)...));
  }
}

template <class Method>
struct Signature;
template <class R, class C, class... P>
struct Signature<R (C::*)(P...)> {
  static constexpr int count = sizeof...(P);
  template <class Self, class Call, size_t... I>
  static Operation::Parameters Types(std::index_sequence<I...>) {
    return {&TypeOf<std::decay_t<std::tuple_element_t<I, std::tuple<P...>>>>()...};
  }
  template <class Self, class Call, size_t... I>
  static constexpr bool Takes(std::index_sequence<I...>) {
    using All = std::tuple<P...>;
    return std::is_invocable_v<Call, Self&, std::tuple_element_t<I, All>...>;
  }
  template <class Self, class Call, size_t... I>
  static Value Run(Entity& self, std::span<const Value> arguments, std::index_sequence<I...>) {
    using All = std::tuple<P...>;
    std::tuple<std::decay_t<std::tuple_element_t<I, All>>...> values{
        arguments[I].template As<std::decay_t<std::tuple_element_t<I, All>>>()...};
    return Apply<Self, Call, std::tuple_element_t<I, All>...>(
        self, static_cast<std::tuple_element_t<I, All>&&>(std::get<I>(values))...);
  }
};
template <class R, class C, class... P>
struct Signature<R (C::*)(P...) const> : Signature<R (C::*)(P...)> {};

// For a name with several forms: the number of arguments chooses, and where that is not enough, their kinds.
struct AnyForm {
  static constexpr int count = 6;
  template <class Self, class Call, size_t... I>
  static constexpr bool Takes(std::index_sequence<I...>) {
    if constexpr (std::is_invocable_v<Call, Self&, decltype((void)I, AnyArgument())...>)
      return true;
    else if constexpr (sizeof...(I) <= 2)  // beyond that, trying every combination of kinds costs the compiler seconds
      return TakesKinds<Self, Call, sizeof...(I)>();
    else
      return false;
  }
  template <class Self, class Call, size_t... I>
  static Operation::Parameters Types(std::index_sequence<I...> all) {
    return {TypeAt<Self, Call, I, bool, int, long, float, double, std::string>(all)...};
  }
  template <class Self, class Call, size_t... I>
  static Value Run(Entity& self, std::span<const Value> arguments, std::index_sequence<I...>) {
    if constexpr (std::is_invocable_v<Call, Self&, decltype((void)I, AnyArgument())...>)
      return Apply<Self, Call>(self, AnyArgument{&arguments[I]}...);
    else
      return RunKinds<Self, Call, sizeof...(I)>(self, arguments);
  }

 private:
  template <class Self, class Call, size_t place, class T, size_t... I>
  static constexpr bool TakesAt(std::index_sequence<I...>) {
    return std::is_invocable_v<Call, Self&, std::conditional_t<I == place, Argument<T>, AnyArgument>...>;
  }
  // The one of these types that is taken at a place; null when several are, or another one.
  template <class Self, class Call, size_t place, class... T, class Places>
  static const Type* TypeAt(Places all) {
    const Type* only = nullptr;
    int count = 0;
    ((TakesAt<Self, Call, place, T>(all) ? (only = &TypeOf<T>(), ++count) : 0), ...);
    return count == 1 ? only : nullptr;
  }
  template <class Self, class Call, size_t left, class... Chosen>
  static constexpr bool TakesKinds() {
    if constexpr (left == 0)
      return std::is_invocable_v<Call, Self&, Chosen...>;
    else
      return TakesKinds<Self, Call, left - 1, Chosen..., bool>() ||
             TakesKinds<Self, Call, left - 1, Chosen..., float>() ||
             TakesKinds<Self, Call, left - 1, Chosen..., std::string>();
  }
  template <class Self, class Call, size_t left, class... Chosen>
  static Value RunKinds(Entity& self, std::span<const Value> arguments, Chosen... chosen) {
    if constexpr (left == 0) {
      if constexpr (std::is_invocable_v<Call, Self&, Chosen...>) return Apply<Self, Call>(self, std::move(chosen)...);
      throw std::invalid_argument("no form of the operation takes arguments of these kinds");
    } else {
      const Value& next = arguments[sizeof...(Chosen)];
      if (next.kind == Value::Kind::Flag)
        return RunKinds<Self, Call, left - 1>(self, arguments, chosen..., next.number != 0);
      if (next.kind == Value::Kind::Number)
        return RunKinds<Self, Call, left - 1>(self, arguments, chosen..., static_cast<float>(next.number));
      return RunKinds<Self, Call, left - 1>(self, arguments, chosen..., next.text);
    }
  }
};

template <class Self, class Call, class Form>
Value CallByCount(Entity& self, std::span<const Value> arguments) {
  Value result;
  bool done = false;
  [&]<size_t... N>(std::index_sequence<N...>) {
    const auto attempt = [&]<size_t count>(std::integral_constant<size_t, count>) {
      if constexpr (Form::template Takes<Self, Call>(std::make_index_sequence<count>()))
        if (arguments.size() == count) {
          result = Form::template Run<Self, Call>(self, arguments, std::make_index_sequence<count>());
          done = true;
        }
    };
    (attempt(std::integral_constant<size_t, N>()), ...);
  }(std::make_index_sequence<Form::count + 1>());
  if (!done) throw std::invalid_argument("no form of the operation takes " + ToText(arguments.size()) + " arguments");
  return result;
}

// Turns one OPERATIONS list into entries.
template <class C>
struct OperationList {
  std::vector<Operation> operations;

  template <class Call, class Pointer>
  void Add(std::string_view name, Call, Pointer) {
    if constexpr (std::is_invocable_v<Pointer, C*>)
      AddForms<Call, Signature<std::invoke_result_t<Pointer, C*>>>(name);
    else
      AddForms<Call, AnyForm>(name);
  }

 private:
  template <class Call, class Form>
  void AddForms(std::string_view name) {
    Operation& operation = operations.emplace_back(Operation{name, {}, &CallByCount<C, Call, Form>});
    const auto add = [&]<size_t... I>(std::index_sequence<I...> all) {
      if constexpr (Form::template Takes<C, Call>(std::index_sequence<I...>()))
        operation.forms.push_back(Form::template Types<C, Call>(all));
    };
    [&]<size_t... N>(std::index_sequence<N...>) {
      (add(std::make_index_sequence<N>()), ...);
    }(std::make_index_sequence<Form::count + 1>());
  }
};

// Whether a class answers a life-cycle call: then the member is declared by it or by a base of its own.
template <auto own, auto inherited>
constexpr unsigned Answers(unsigned call) {
  return std::is_same_v<decltype(own), decltype(inherited)> ? 0 : call;
}
template <class C>
constexpr unsigned CallsOf() {
  using B = Component;
  return Answers<&C::OnFirstFrame, &B::OnFirstFrame>(LifeCall::FirstFrame) |
         Answers<&C::OnFrame, &B::OnFrame>(LifeCall::Frame) |
         Answers<&C::OnLateFrame, &B::OnLateFrame>(LifeCall::LateFrame) |
         Answers<&C::OnPhysicsStep, &B::OnPhysicsStep>(LifeCall::PhysicsStep) |
         Answers<&C::OnPressed, &B::OnPressed>(LifeCall::Press) |
         Answers<&C::OnReleased, &B::OnReleased>(LifeCall::Press) |
         Answers<&C::OnHeld, &B::OnHeld>(LifeCall::Press | LifeCall::Hold) |
         Answers<&C::OnClick, &B::OnClick>(LifeCall::Click) |
         Answers<&C::OnDragBegin, &B::OnDragBegin>(LifeCall::Drag) |
         Answers<&C::OnDragged, &B::OnDragged>(LifeCall::Drag) | Answers<&C::OnDragEnd, &B::OnDragEnd>(LifeCall::Drag) |
         Answers<&C::OnDrop, &B::OnDrop>(LifeCall::Drop) | Answers<&C::OnPointerIn, &B::OnPointerIn>(LifeCall::Hover) |
         Answers<&C::OnPointerOut, &B::OnPointerOut>(LifeCall::Hover) |
         Answers<&C::OnTouched, &B::OnTouched>(LifeCall::Touch);
}

}  // namespace detail

template <class C>
struct Registration {
  Registration() {
    auto added = std::make_unique<Class>();
    added->name = ClassName<C>();
    added->type = &typeid(C);
    if constexpr (!std::is_abstract_v<C>)
      added->make = []() -> std::unique_ptr<Component> { return std::make_unique<C>(); };
    added->order = C::Order;
    added->calls = detail::CallsOf<C>();
    if constexpr (requires { C::Instance; } && C::kept != Keep::No)
      added->kept = KeptClass{C::kept, []() -> Component* { return C::Instance.Get(); },
                              [](Component& component) { C::Instance = &static_cast<C&>(component); }};
    if constexpr (requires { C::onlyFullName; }) added->onlyFullName = C::onlyFullName;
    if constexpr (requires(C& c, MemberList& list) { c.EachField(list); })
      added->ownFields = [](MemberList& list, Component& component) { static_cast<C&>(component).EachField(list); };
    if constexpr (requires { C::MayBeEmpty(); }) added->mayBeEmpty = &C::MayBeEmpty;
    if constexpr (requires(detail::OperationList<C>& list) { C::EachOperation(list); }) {
      detail::OperationList<C> list;
      C::EachOperation(list);
      added->ownOperations = std::move(list.operations);
    }
    if constexpr (requires(C& c, Report& report) { c.Check(report); })
      added->check = [](Component& component, Report& report) { static_cast<C&>(component).Check(report); };
    detail::AddClass(std::move(added));
  }
};

}  // namespace engine
