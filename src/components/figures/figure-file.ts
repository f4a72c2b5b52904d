/** The JSON file of a figure that is drawn in strips of pictures. Lengths are in units of the artboard. */
export interface FigureFile {
  /** The artboards by name. The first one is the default. */
  artboards: Record<string, Artboard>;
}

interface Artboard {
  width: number;
  height: number;
  /** The name of the artboard's state machine. */
  stateMachine?: string;
  /** The parts, from back to front. */
  parts: FigurePart[];
}

/** A part of a figure. It has several pictures of equal size on one sheet, and shows one at a time. */
export interface FigurePart {
  /** The address of the sheet, relative to the address of the figure's JSON file. */
  strip: string;
  /** The number of pictures on the sheet, and in each of its rows. */
  length: number;
  columns: number;
  /** The part's position on the artboard, and its size. */
  x: number;
  y: number;
  width: number;
  height: number;
  /**
   * The states that the part can be in. Of those that need no trigger, the first one whose conditions are
   * met shows. If there is none, the part is hidden.
   */
  states: PartState[];
}

export interface PartState {
  /** The values that the inputs must have for this state. */
  when?: Record<string, boolean | number>;
  /**
   * The trigger that starts this state. The state then overrides all others until its pictures have been
   * shown.
   */
  on?: string;
  /** Keeps the triggered state after its last picture, until another trigger of this part is fired. */
  stays?: boolean;
  /** The pictures to show one after another, by their positions on the sheet: row by row, from 0. */
  pictures: number[];
  /** How long each picture shows, in milliseconds. One number applies to all pictures. */
  ms?: number | number[];
  isMirrored?: boolean;
}
