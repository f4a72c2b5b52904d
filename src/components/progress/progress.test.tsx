import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { getAnimatedStyle } from 'react-native-reanimated';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { pass } from '../testing/render-in-host';
import {
  GlobalGroupLinesTestLevelV2,
  type GlobalGroupLinesTestLevelHandle,
} from './GlobalGroupLinesTestLevelV2';
import { LinearProgress } from './LinearProgress';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

type Step = keyof GlobalGroupLinesTestLevelHandle;

/** Lets time pass in small steps, so that components can render in between and start further timers. */
function wait(ms: number) {
  for (let passed = 0; passed < ms; passed += 50) pass(50);
}

/** Long enough for a phase to finish and the next one to take over. */
const AT_REST = 4000;

describe('the phases of a lesson', () => {
  const header = createRef<GlobalGroupLinesTestLevelHandle>();
  const take = (...steps: Step[]) => act(() => steps.forEach((step) => header.current?.[step]()));

  function open(current_position: number, quantities = [4, 4, 4]) {
    const elements = quantities.map((quantity, index) => ({ description: `P${index}`, quantity }));
    const frame = { x: 0, y: 0, width: 375, height: 812 };
    const insets = { top: 0, bottom: 0, left: 0, right: 0 };
    render(
      <SafeAreaProvider initialMetrics={{ frame, insets }}>
        <GlobalGroupLinesTestLevelV2 ref={header} data={{ current_position, elements }} />
      </SafeAreaProvider>,
    );
    const layout = { width: 240 };
    fireEvent(screen.getByRole('progressbar'), 'layout', { nativeEvent: { layout } });
  }

  const animated = (id: string, property: 'width' | 'opacity') =>
    screen.queryAllByTestId(id).map((part) => getAnimatedStyle(part as never)[property]);
  const fills = () => animated('phase-fill', 'width').join(' ');
  const titles = () => animated('phase-title', 'opacity').join('');

  it.each<[string, number, Step[], string, string]>([
    ['at the start', 1, [], '0% 0% 0%', '100'],
    ['inside a phase', 6, [], '100% 25% 0%', '010'],
    ['beyond the end', 20, ['onNext'], '100% 100% 100%', '000'],
    ['after a step', 1, ['onNext'], '25% 0% 0%', '100'],
    ['after a step into the next phase', 4, ['onNext'], '100% 0% 0%', '010'],
    [
      'after steps in quick succession',
      1,
      ['onNext', 'onNext', 'onNext', 'onNext', 'onNext'],
      '100% 25% 0%',
      '010',
    ],
    ['after more steps than there are', 12, ['onNext', 'onNext'], '100% 100% 100%', '000'],
    ['after a step back into a finished phase', 5, ['onBack'], '75% 0% 0%', '100'],
    ['after steps back and forward from the start', 1, ['onBack', 'onNext'], '25% 0% 0%', '100'],
  ])('shows the correct bars and title %s', (_, position, steps, filled, titled) => {
    open(position);
    wait(AT_REST);
    take(...steps);
    wait(AT_REST);
    expect(fills()).toBe(filled);
    expect(titles()).toBe(titled);
  });

  it('shows the next title only after the finished phase has played its animation', () => {
    open(4);
    expect(titles()).toBe('000');
    wait(1400);
    expect(titles()).toBe('100');
    take('onNext');
    wait(1500);
    expect(fills()).toBe('100% 0% 0%');
    expect(titles()).toBe('000');
    wait(1300);
    expect(titles()).toBe('010');
  });

  it('shows an empty bar for a phase without steps, and no bars for a lesson without phases', () => {
    open(1, [0, 2]);
    take('onNext');
    wait(AT_REST);
    expect(fills()).toBe('0% 50%');
    screen.unmount();
    open(1, []);
    take('onNext');
    wait(AT_REST);
    expect(fills()).toBe('');
  });
});

describe('LinearProgress', () => {
  it.each([
    [undefined, '-50%'],
    [30, '-70%'],
    [130, '0%'],
    // A lesson without steps: 0 of 0, or 1 of 0.
    [(0 / 0) * 100, '-100%'],
    [(1 / 0) * 100, '-100%'],
  ])('fills the bar correctly when `progress` is %s', (progress, left) => {
    render(<LinearProgress progress={progress} />);
    wait(700);
    expect(screen.getByTestId('linear-progress-fill')).toHaveAnimatedStyle({ left });
  });
});
