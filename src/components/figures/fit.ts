export interface Size {
  width: number;
  height: number;
}

/** How an artboard is fitted into the box that shows it. */
export interface Fit {
  fit?: 'contain' | 'cover' | 'fill';
  alignment?: 'center' | 'topCenter' | 'bottomCenter';
}

const SHARE_ABOVE = { topCenter: 0, center: 0.5, bottomCenter: 1 };

/** Returns the scale of an artboard in its box, and the position of its upper left corner. */
export function fitInto(board: Size, box: Size, { fit = 'contain', alignment = 'center' }: Fit) {
  const across = box.width / board.width;
  const down = box.height / board.height;
  const even = fit === 'cover' ? Math.max(across, down) : Math.min(across, down);
  const scaleX = fit === 'fill' ? across : even;
  const scaleY = fit === 'fill' ? down : even;
  return {
    scaleX,
    scaleY,
    left: (box.width - board.width * scaleX) / 2,
    top: (box.height - board.height * scaleY) * SHARE_ABOVE[alignment],
  };
}
