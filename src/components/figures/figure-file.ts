/** What lies at the address of a figure that is drawn in strips. Lengths are its artboard's own units. */
export interface FigureFile {
  /** By name. The first one shows where none is asked for. */
  artboards: Record<string, Artboard>;
}

export interface Artboard {
  width: number;
  height: number;
  /** The name of its state machine. */
  stateMachine?: string;
  /** From back to front. */
  parts: FigurePart[];
}

/** Pictures of equal size on one sheet, one of which shows. */
export interface FigurePart {
  /** The sheet's address, as seen from the file's. */
  strip: string;
  /** How many pictures are on it, and in each of its rows. */
  length: number;
  columns: number;
  /** Where one of them shows. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** The first one that fits shows. Where none does, the part is hidden. */
  states: PartState[];
}

export interface PartState {
  /** What the inputs must be. */
  when?: Record<string, boolean | number>;
  /** This trigger brings it on, ahead of all others, and it goes when its pictures have been shown. */
  on?: string;
  /** It stays until another trigger of this part is fired. */
  stays?: boolean;
  /** Places on the sheet, row by row, shown one after the other. */
  pictures: number[];
  /** Milliseconds for each picture, or for all alike. */
  ms?: number | number[];
  isMirrored?: boolean;
}
