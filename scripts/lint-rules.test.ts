/** @jest-environment node */
import { spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const UNNAMED = 'app(named-pressable)';
const RAW = 'eslint(no-restricted-imports)';
const CRASHING = 'app(callable-while-drawing)';
const LACKING = 'app(known-to-phones)';

const cases: [line: string, refusedAs?: string][] = [
  ["export { TouchableOpacity } from 'react-native';", RAW],
  ["export { RectButton } from 'react-native-gesture-handler';", RAW],
  ['<Pressable label="Đóng"><Icon /></Pressable>;'],
  ['<Pressable><View><Text>Đóng</Text></View></Pressable>;'],
  ['<Pressable>{isOn ? <GradientText /> : <Text />}</Pressable>;'],
  ['<Pressable><Icon /></Pressable>;', UNNAMED],
  ['<Pressable>{isOn && <Text />}</Pressable>;', UNNAMED],
  ['<Pressable>{isBusy ? <Spinner /> : <Text />}</Pressable>;', UNNAMED],
  ['<Pressable label={isOn ? name : undefined}><Icon /></Pressable>;', UNNAMED],
  ["import { filledPercent } from '#/components/progress/road';"],
  ["import { ratioW } from '#/theme/scale';"],
  ['const half = (x: number) => x / 2;'],
  ['useAnimatedStyle(() => ({ width: filledPercent(at.get(), 2) }));'],
  ['useAnimatedStyle(() => ({ width: ratioW(at.get()) }));', CRASHING],
  ['at.set(withTiming(1, {}, () => at.set(half(1))));', CRASHING],
  ['Gesture.Pan().onUpdate(({ x }) => at.set(half(x)));', CRASHING],
  ['Gesture.Pan().runOnJS(true).onUpdate(({ x }) => at.set(half(x)));'],
  ['const inOrder = [2, 1].toSorted();', LACKING],
  ['new FinalizationRegistry(() => {});', LACKING],
  ["'ế'.match(/[\\p{L}--[a-z]]/v);", LACKING],
  ["'ế'.match(/\\p{L}/u);"],
];

interface Finding {
  code: string;
  labels: [{ span: { line: number } }];
}

it('refuses raw touchables, nameless pressables, and what phones lack or what would crash them', () => {
  const folder = mkdtempSync(join(tmpdir(), 'lint-'));
  const file = join(folder, 'sample.tsx');
  writeFileSync(file, cases.map(([line]) => line).join('\n'));
  const linter = ['node_modules/oxlint/bin/oxlint', '-c', 'oxlint.config.mjs', '-f', 'json', file];
  const { stdout } = spawnSync(process.execPath, linter, { encoding: 'utf8' });
  rmSync(folder, { recursive: true });

  const refused = (JSON.parse(stdout) as { diagnostics: Finding[] }).diagnostics
    .filter(({ code }) => [RAW, UNNAMED, CRASHING, LACKING].includes(code))
    .map(({ code, labels }) => [cases[labels[0].span.line - 1]?.[0], code]);
  expect(refused.sort()).toEqual(cases.filter(([, code]) => code).sort());
});
