/*
 * Checks the timing of walks and the camera's aim with plain numbers, without running an
 * animation.
 */
import { follow, routeThrough } from './route';
import { cameraTransform } from './use-camera';

const at = (x: number, y: number) => ({ x, y });

// The stops are due at 0, 400 and 800 ms. At 300 ms, three quarters of the first two cells are
// done, so y is 1.5.
it('walks from corner to corner, a fifth of a second for each cell', () => {
  const route = routeThrough(at(0, 0), [at(0, 2), at(2, 2)]);
  expect(route.at(-1)).toMatchObject({ x: 2, y: 2, at: 800 });
  expect(follow(route, -8)).toEqual({ x: 0, y: 0, facing: 'upState' });
  expect(follow(route, 300)).toEqual({ x: 0, y: 1.5, facing: 'upState' });
  expect(follow(route, 500)).toEqual({ x: 0.5, y: 2, facing: 'rightState' });
  expect(follow(route, 800)).toEqual(at(2, 2));
});

// Half a cell to the left takes 100 ms and three cells down take 600.
it('first brings the player back to a whole cell if a walk begins between two', () => {
  const route = routeThrough(at(1.5, 3), [at(1, 0)]);
  expect(route.map(({ facing }) => facing)).toEqual([undefined, 'leftState', 'downState']);
  expect(route.at(-1)!.at).toBe(700);
});

// One cell counts 30 * 1.3 = 39 points, so the shifts are (5 - 2) * 39 and -(6 - 3 - 2) * 39.
it("brings the camera to the player's cell", () => {
  expect(cameraTransform(1, at(2, 3), at(10, 12), 30)).toEqual([
    { scale: 1.3 },
    { translateX: 117 },
    { translateY: -39 },
  ]);
});
