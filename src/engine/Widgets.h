#pragma once
// All that a canvas can hold.
#include "engine/Button.h"
#include "engine/Canvas.h"
#include "engine/Column.h"
#include "engine/DropDown.h"
#include "engine/Group.h"
#include "engine/Picture.h"
#include "engine/Row.h"
#include "engine/ScrollView.h"
#include "engine/Slider.h"
#include "engine/Text.h"
#include "engine/TextField.h"
#include "engine/Toggle.h"
