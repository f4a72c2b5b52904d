import { Sounds } from '#/assets/sounds';
import { playSound } from './sound';
it('x', async () => { const end = jest.fn(); const s = playSound(Sounds.right, { onEnd: end }); await new Promise(r => setTimeout(r, 20)); console.log(end.mock.calls.length); s.stop(); });
