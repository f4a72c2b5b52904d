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
   * All of 375 x 812 stand on the screen's lower edge, as wide as the screen; above them it goes on
   * in the named colour.
   *
   * #D3F3EE. Quibo speaks for the first time today, then for later ones; once, for 4.5 seconds. The
   * count stands in a bubble, whose middle is 187 from the left and 460 above the edge. From 3
   * seconds on a badge has room for what was added (62 x 34, for white on teal): its middle is 264
   * from the left and 522 above the edge. The first one's bubble turns from pale to orange at 3.5.
   */
  open_mouth_first: () => import('./animations/open_mouth_first.json'),
  open_mouth_later: () => import('./animations/open_mouth_later.json'),
  /**
   * 375 x 812, #E9E0FA. The sun of the day's goal is called from behind the hill (2.5 seconds), and
   * comes up (3 seconds). Once; they begin alike, and the first also ends so.
   */
  goal_open: () => import('./animations/goal_open.json'),
  goal_reached: () => import('./animations/goal_reached.json'),
  /**
   * 375 x 812, #D9ECFF. Quibo waits while the learner picks a goal, and jumps for a promise, once,
   * from the same pose.
   */
  goal_picker: () => import('./animations/goal_picker.json'),
  goal_jump: () => import('./animations/goal_jump.json'),
  /**
   * 375 x 812, #FFEBDD. Quibo waits with a raised hand, and gets a high five, once, from the same
   * pose. The hand is 110 large; its middle is 297 from the left and 322 above the edge.
   */
  hand_raised: () => import('./animations/hand_raised.json'),
  high_five: () => import('./animations/high_five.json'),
  /** 375 x 812, #CDEFF3. A bottle on the sea. */
  message_bottle: () => import('./animations/message_bottle.json'),
  /** 375 x 812, #E9FAF6. The face behind the pan is glad of an ingredient, once, for a second. */
  pan_face: () => import('./animations/pan_face.json'),
  /**
   * 375 x 130, for #00A598, #FB8901 and #8746EB: plans for little energy, for some, and for much.
   * Quibo is in the middle, where a round frame can cut it out.
   */
  plan_nhe: () => import('./animations/plan_nhe.json'),
  plan_vua: () => import('./animations/plan_vua.json'),
  plan_nang: () => import('./animations/plan_nang.json'),
  /** 400 x 300, for the same grounds. */
  plan_finished: () => import('./animations/plan_finished.json'),
  /** Both 500 x 500, for a dark ground; they judge an answer, once. */
  CrossAnimation: () => import('./animations/CrossAnimation.json'),
  CheckAnimation: () => import('./animations/CheckAnimation.json'),
} satisfies Record<string, AnimationSource>;
