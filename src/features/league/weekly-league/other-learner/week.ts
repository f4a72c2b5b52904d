const sum = (scores: number[]) => scores.reduce((total, score) => total + score, 0);

/** The total points of two learners in one week, and the scale of their chart. */
export function weekOf(partner: number[] = [], own: number[] = []) {
  const top = Math.max(3, ...partner, ...own);
  const step = Math.round(top / 3);
  return { partnerTotal: sum(partner), ownTotal: sum(own), axis: [0, step, 2 * step, top] };
}

export interface Point {
  x: number;
  y: number;
}

/** An SVG path that runs smoothly through all points, and is horizontal at each of them. */
export const curveThrough = (points: Point[]) =>
  points
    .map(({ x, y }, index) => {
      const before = points[index - 1];
      if (!before) return `M${x} ${y}`;
      const middle = (before.x + x) / 2;
      return `C${middle} ${before.y} ${middle} ${y} ${x} ${y}`;
    })
    .join('');
