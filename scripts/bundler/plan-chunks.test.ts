import { planChunks } from './plan-chunks';

/** By name, the modules of each chunk and the chunks that it opens. Capitals are large modules. */
type App = Record<string, [modules: string, opens?: string]>;

function plan(app: App) {
  const names = Object.keys(app);
  const chunks = Object.values(app).map(([modules]) => ({
    modules: new Set(modules),
    opens: new Set(),
  }));
  for (const [index, [, opens]] of Object.values(app).entries()) {
    for (const name of opens?.split(' ') ?? [])
      chunks[index]?.opens.add(chunks[names.indexOf(name)]);
  }
  const { own, shared } = planChunks(chunks, (module: string) =>
    /[A-Z]/.test(module) ? 50_000 : 10,
  );
  return Object.fromEntries([
    ...names.map((name, index) => [name, own[index].sort().join('')]),
    ...shared.map(({ users, modules }) => [
      users.map((index: number) => names[index]).join('+'),
      modules.join(''),
    ]),
  ]);
}

it.each<[string, App, Record<string, string>]>([
  [
    'what screens share stays out of the start: large code in a file of its own, small code as copies',
    { entry: ['e', 'one two three'], one: ['1Ls'], two: ['2L'], three: ['3s'] },
    { entry: 'e', one: '1s', two: '2', three: '3s', 'one+two': 'L' },
  ],
  [
    'what has been loaded on the way is not loaded again',
    { entry: ['e', 'app'], app: ['aeL', 'lesson'], lesson: ['pL', 'steps'], steps: ['sepL'] },
    { entry: 'e', app: 'La', lesson: 'p', steps: 's' },
  ],
  [
    'what only one of two ways has loaded is not counted on',
    { entry: ['e', 'one two'], one: ['Lx', 'steps'], two: ['x', 'steps'], steps: ['sLx'] },
    { entry: 'e', one: 'x', two: 'x', steps: 's', 'one+steps': 'L' },
  ],
  [
    'chunks that open each other do not count on each other',
    { entry: ['e', 'one'], two: ['2xy', 'one'], one: ['1x', 'two'] },
    { entry: 'e', one: '1x', two: '2y' },
  ],
  [
    'a way that is found late counts as well',
    {
      entry: ['e', 'one far'],
      one: ['x', 'steps'],
      steps: ['sx'],
      near: ['n', 'steps'],
      far: ['f', 'near'],
    },
    { entry: 'e', one: 'x', steps: 'sx', near: 'n', far: 'f' },
  ],
])('%s', (_, app, files) => {
  expect(plan(app)).toEqual(files);
});
