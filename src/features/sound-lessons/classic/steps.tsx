import type { SoundStepPlayers } from './step';

export default {} satisfies Partial<SoundStepPlayers>;
