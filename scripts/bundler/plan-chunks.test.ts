import { planChunks } from './plan-chunks';

/**
 * The chunks of an app by name, each with its modules and the chunks that it opens. Each character is a
 * module, and capitals stand for large ones.
 */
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
    'gives large shared code a file of its own, and copies small shared code',
    { entry: ['e', 'one two three'], one: ['1Ls'], two: ['2L'], three: ['3s'] },
    { entry: 'e', one: '1s', two: '2', three: '3s', 'one+two': 'L' },
  ],
  [
    'does not load code again that an earlier chunk has loaded',
    { entry: ['e', 'app'], app: ['aeL', 'lesson'], lesson: ['pL', 'steps'], steps: ['sepL'] },
    { entry: 'e', app: 'La', lesson: 'p', steps: 's' },
  ],
  [
    'loads code that is missing on one of the two ways to a chunk',
    { entry: ['e', 'one two'], one: ['Lx', 'steps'], two: ['x', 'steps'], steps: ['sLx'] },
    { entry: 'e', one: 'x', two: 'x', steps: 's', 'one+steps': 'L' },
  ],
  [
    'does not let chunks that open each other rely on each other',
    { entry: ['e', 'one'], two: ['2xy', 'one'], one: ['1x', 'two'] },
    { entry: 'e', one: '1x', two: '2y' },
  ],
  [
    'considers ways through chunks that come later in the list',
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
