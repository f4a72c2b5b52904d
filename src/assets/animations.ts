/** A vector animation, as far as the app looks into it. */
export interface AnimationData {
  v: string;
  /** Frames for each second. */
  fr: number;
  /** The first frame, and the one after the last. */
  ip: number;
  op: number;
  w: number;
  h: number;
  assets: unknown[];
  layers: unknown[];
}

/** Loads an animation when it is first shown, so that none weighs on the app's start. */
export type AnimationSource = () => Promise<{ default: AnimationData }>;

const gift: AnimationSource = () => import('./animations/gift.json');

/**
 * The packaged animations. The comments give their sizes, for styles that keep their proportions.
 */
export const AnimationRegistry = {
  /** 64 x 64, white: the icon of a button that records. */
  mic: () => import('./animations/mic.json'),
  /** 60 x 30 */
  dots: () => import('./animations/dots.json'),
  dots_white: () => import('./animations/dots_white.json'),
  /** 170 x 250 */
  finish_task_ailumora: () => import('./animations/finish_task_ailumora.json'),
  /** 200 x 200 */
  speaker: () => import('./animations/speaker.json'),
  /** 176 x 176, for a green ground. */
  magnifyingGlass: () => import('./animations/magnifyingGlass.json'),
  /** 375 x 310; its lower half is a green stage for a white text. */
  trophy: () => import('./animations/trophy.json'),
  /** 64 x 64, with room for a white number. */
  level_active: () => import('./animations/level_active.json'),
  /** 200 x 200 */
  tap_tap: () => import('./animations/tap_tap.json'),
  /** 100 x 100 */
  gift,
  gift1_noel: gift,
  /** 180 x 180; the column that it dances on begins 80 below its top. */
  nudge_animation: () => import('./animations/nudge_animation.json'),
  /** 90 x 90, around the place of a tap; a round takes half a second. */
  tap: () => import('./animations/tap.json'),
  /** 129 x 98, around a round button; plays once, for a second. */
  star_burst: () => import('./animations/star_burst.json'),
  /** 100 x 100 */
  tooltip_tap: () => import('./animations/tooltip_tap.json'),
  /** 240 x 240; plays once and rests on its last picture. */
  finish_feedback: () => import('./animations/finish_feedback.json'),
  /** 230 x 276 */
  cooking: () => import('./animations/cooking.json'),
  /**
   * 375 x 812, for the whole screen, standing on its lower edge: the first time that the learner
   * has spoken today, then later ones. They play once, for 4.5 seconds; there is room for the
   * count 420 above the edge.
   */
  open_mouth_first: () => import('./animations/open_mouth_first.json'),
  open_mouth_later: () => import('./animations/open_mouth_later.json'),
  /**
   * 375 x 812, the same: the goal of ten minutes is still open; then it is reached. Each plays
   * once.
   */
  goal_open: () => import('./animations/goal_open.json'),
  goal_reached: () => import('./animations/goal_reached.json'),
  /**
   * 375 x 812, the same: the mascot waits while the learner picks a goal, and jumps once for a
   * promise.
   */
  goal_picker: () => import('./animations/goal_picker.json'),
  goal_jump: () => import('./animations/goal_jump.json'),
  /** 375 x 812, the same: the mascot waits with a raised hand; the high five plays once. */
  hand_raised: () => import('./animations/hand_raised.json'),
  high_five: () => import('./animations/high_five.json'),
  /** 375 x 812, the same: a bottle on the sea. */
  message_bottle: () => import('./animations/message_bottle.json'),
  /** 375 x 812, the same: the face behind the pan, which is glad of an ingredient, once. */
  pan_face: () => import('./animations/pan_face.json'),
  /** 375 x 130, white on a coloured ground: plans for little energy, for some, and for much. */
  plan_nhe: () => import('./animations/plan_nhe.json'),
  plan_vua: () => import('./animations/plan_vua.json'),
  plan_nang: () => import('./animations/plan_nang.json'),
  /** 400 x 300, for a coloured ground. */
  plan_finished: () => import('./animations/plan_finished.json'),
  /** Both 500 x 500, for a dark ground; they judge an answer, once. */
  CrossAnimation: () => import('./animations/CrossAnimation.json'),
  CheckAnimation: () => import('./animations/CheckAnimation.json'),
} satisfies Record<string, AnimationSource>;
