/** The score that would reach the chart's rim. The best possible score is 100, so its point stays inside. */
const RIM = 102;

interface Point {
  x: number;
  y: number;
}

/**
 * The point on an axis at a distance from the centre. The first axis points up, the others follow clockwise.
 */
export function pointOn(axis: number, axes: number, distance: number): Point {
  const angle = (axis / axes) * 2 * Math.PI;
  return { x: distance * Math.sin(angle), y: -distance * Math.cos(angle) };
}

const write = ({ x, y }: Point) => `${x.toFixed(2)} ${y.toFixed(2)}`;

/**
 * A control point of the curve through `point`, on the side of `after`. `before` and `after` are the
 * neighbours of `point`.
 */
const lean = (point: Point, before: Point, after: Point) => ({
  x: point.x + (after.x - before.x) / 6,
  y: point.y + (after.y - before.y) / 6,
});

/**
 * The SVG path of a smooth, closed curve through the scores. Each score is on its own axis around the
 * origin.
 */
export function areaPath(scores: number[], radius: number) {
  const count = scores.length;
  const points = scores.map((score, axis) => pointOn(axis, count, (score / RIM) * radius));
  const at = (index: number) => points[(index + count) % count]!;
  const curves = points.map((point, index) => {
    const next = at(index + 1);
    const bends = [lean(point, at(index - 1), next), lean(next, at(index + 2), point)];
    return `C${[...bends, next].map(write).join(' ')}`;
  });
  return `M${write(points[0]!)}${curves.join('')}Z`;
}
