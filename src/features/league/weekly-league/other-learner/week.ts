const sum = (scores: number[]) => scores.reduce((total, score) => total + score, 0);

/** The points of two learners in one week, and the scale on which both are drawn. */
export function weekOf(partner: number[] = [], own: number[] = []) {
  const top = Math.max(3, ...partner, ...own);
  const step = Math.round(top / 3);
  return { partnerTotal: sum(partner), ownTotal: sum(own), axis: [0, step, 2 * step, top] };
}

export interface Point {
  x: number;
  y: number;
}

/** A smooth line for an SVG path, level at each point. */
export const curveThrough = (points: Point[]) =>
  points
    .map(({ x, y }, index) => {
      const before = points[index - 1];
      if (!before) return `M${x} ${y}`;
      const middle = (before.x + x) / 2;
      return `C${middle} ${before.y} ${middle} ${y} ${x} ${y}`;
    })
    .join('');
