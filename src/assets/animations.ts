/** The content of a vector animation's JSON file. */
export interface AnimationData {
  v: string;
  /** Frames per second. */
  fr: number;
  /** The first frame, and the one after the last. */
  ip: number;
  op: number;
  w: number;
  h: number;
  assets: unknown[];
  layers: unknown[];
}

/** Loads an animation when it is first shown, so that it doesn't slow down the app's start. */
export type AnimationSource = () => Promise<{ default: AnimationData }>;

const gift: AnimationSource = () => import('./animations/gift.json');

/**
 * The packaged animations, with their sizes, for styles that keep the proportions.
 *
 * Those of 375 x 812 fill the screen's width, at its lower edge. On a taller screen, the area above them
 * gets the colour that is given after the size.
 */
export const AnimationRegistry = {
  /** 64 x 64, white. The icon of a record button. */
  mic: () => import('./animations/mic.json'),
  /** 60 x 30 */
  dots: () => import('./animations/dots.json'),
  dots_white: () => import('./animations/dots_white.json'),
  /** 170 x 250 */
  finish_task_ailumora: () => import('./animations/finish_task_ailumora.json'),
  /** 200 x 200 */
  speaker: () => import('./animations/speaker.json'),
  /** 176 x 176, for a green background. */
  magnifyingGlass: () => import('./animations/magnifyingGlass.json'),
  /** 375 x 384. The lower half is a green stage, with room for a white text. */
  trophy: () => import('./animations/trophy.json'),
  /** 64 x 64, with room for a white number. */
  level_active: () => import('./animations/level_active.json'),
  /** 200 x 200 */
  tap_tap: () => import('./animations/tap_tap.json'),
  /** 100 x 100 */
  gift,
  gift1_noel: gift,
  /**
   * 180 x 180. The mascot dances on a column of a chart. The column's top has to be 80 below the animation's
   * top.
   */
  nudge_animation: () => import('./animations/nudge_animation.json'),
  /** 90 x 90, centred on a tap. Lasts half a second. */
  tap: () => import('./animations/tap.json'),
  /** 129 x 98, around a round button. Plays once, for a second. */
  star_burst: () => import('./animations/star_burst.json'),
  /** 100 x 100 */
  tooltip_tap: () => import('./animations/tooltip_tap.json'),
  /** 240 x 240. Plays once and stops on its last frame. */
  finish_feedback: () => import('./animations/finish_feedback.json'),
  /** 230 x 276 */
  cooking: () => import('./animations/cooking.json'),
  /**
   * 375 x 812, #D3F3EE. Quibo speaks. Plays once, for 4.5 seconds. The screen draws two numbers on top: in
   * the speech bubble, how often the learner has spoken today, and after 3 seconds, in a badge, how often
   * they spoke in the lesson.
   *
   * The bubble's centre is 187 from the left and 460 above the lower edge. The badge is teal, with room for
   * a white text of 62 x 34. Its centre is 264 from the left and 522 above the edge. `open_mouth_first` is
   * for the first time in a day: its bubble turns from pale to orange at 3.5 seconds.
   */
  open_mouth_first: () => import('./animations/open_mouth_first.json'),
  open_mouth_later: () => import('./animations/open_mouth_later.json'),
  /**
   * 375 x 812, #E9E0FA. The sun stands for the day's goal. In `goal_open` (2.5 seconds), it only peeps out
   * from behind a hill while Quibo calls it. In `goal_reached` (3 seconds), it rises. Both play once and
   * begin with the same picture. `goal_open` also ends with it.
   */
  goal_open: () => import('./animations/goal_open.json'),
  goal_reached: () => import('./animations/goal_reached.json'),
  /**
   * 375 x 812, #D9ECFF. Quibo waits while the learner picks a goal, and jumps when they promise to reach it.
   * The jump plays once and begins in the same pose.
   */
  goal_picker: () => import('./animations/goal_picker.json'),
  goal_jump: () => import('./animations/goal_jump.json'),
  /**
   * 375 x 812, #FFEBDD. Quibo waits with a raised hand, and gets a high five. The high five plays once and
   * begins in the same pose. The hand is 110 wide. Its centre is 297 from the left and 322 above the lower
   * edge.
   */
  hand_raised: () => import('./animations/hand_raised.json'),
  high_five: () => import('./animations/high_five.json'),
  /** 375 x 812, #CDEFF3. A message in a bottle on the sea. */
  message_bottle: () => import('./animations/message_bottle.json'),
  /**
   * 375 x 812, #E9FAF6. The face behind the pan is happy about a new ingredient. Plays once, for a second.
   */
  pan_face: () => import('./animations/pan_face.json'),
  /**
   * 375 x 130. For plans that need little, some or much energy, on the backgrounds #00A598, #FB8901 and
   * #8746EB. Quibo is in the middle, so that a round frame can show it alone.
   */
  plan_nhe: () => import('./animations/plan_nhe.json'),
  plan_vua: () => import('./animations/plan_vua.json'),
  plan_nang: () => import('./animations/plan_nang.json'),
  /** 400 x 300, for the backgrounds of the three plans above. */
  plan_finished: () => import('./animations/plan_finished.json'),
  /** 500 x 500, for a dark background. They show whether an answer is right, and play once. */
  CrossAnimation: () => import('./animations/CrossAnimation.json'),
  CheckAnimation: () => import('./animations/CheckAnimation.json'),
} satisfies Record<string, AnimationSource>;
