import { act, render } from '@testing-library/react-native';

import type { AnimationData, AnimationSource } from '#/assets/animations';

import { AnimationPlayer } from './animation-player';

const data: AnimationData = { v: '5', fr: 30, ip: 0, op: 60, w: 1, h: 1, assets: [], layers: [] };
const loads: AnimationSource = async () => ({ default: data });
const fails: AnimationSource = async () => {
  throw new Error('offline');
};
const settle = () => act(async () => {});

const drawn = (view: ReturnType<typeof render>) =>
  view.root.findAll((node) => String(node.type) === 'LottieAnimationView');

describe('an animation', () => {
  it('plays one round in the given duration', async () => {
    const view = render(<AnimationPlayer source={loads} loop={false} duration={1000} />);
    await settle();
    expect(drawn(view)[0]?.props).toMatchObject({ speed: 2, loop: false });
  });

  it('draws nothing and reports its end when it fails to load', async () => {
    const onFinish = jest.fn();
    const view = render(<AnimationPlayer source={fails} loop={false} onFinish={onFinish} />);
    await settle();
    expect(drawn(view)).toHaveLength(0);
    expect(onFinish).toHaveBeenCalledTimes(1);
  });

  it('reports nothing once it has unmounted', async () => {
    const onFinish = jest.fn();
    render(<AnimationPlayer source={fails} loop={false} onFinish={onFinish} />).unmount();
    await settle();
    expect(onFinish).not.toHaveBeenCalled();
  });
});
