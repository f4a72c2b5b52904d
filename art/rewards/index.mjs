// The animations that fill the screen after a lesson, and on the way to the next one.
import { goalPicker } from './goal-picker.mjs';
import { goal } from './goal.mjs';
import { highFive } from './high-five.mjs';
import { messageBottle } from './message-bottle.mjs';
import { openMouth } from './open-mouth.mjs';
import { panFace } from './pan-face.mjs';

export const rewards = {
  open_mouth_first: () => openMouth({ isFirst: true }),
  open_mouth_later: () => openMouth({ isFirst: false }),
  goal_open: () => goal({ isReached: false }),
  goal_reached: () => goal({ isReached: true }),
  message_bottle: messageBottle,
  hand_raised: () => highFive({ isMet: false }),
  high_five: () => highFive({ isMet: true }),
  goal_picker: () => goalPicker({ jumps: false }),
  goal_jump: () => goalPicker({ jumps: true }),
  pan_face: panFace,
};
