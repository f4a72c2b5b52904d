import { Pair } from './pair/Pair';
import { Pratice } from './Pratice';
import { PracticePronunciation } from './PracticePronunciation';
import { Speak } from './Speak';
import type { SoundStepPlayers } from './step';

export default {
  Speak,
  Pair,
  Pratice,
  Pratice_pronunciation: PracticePronunciation,
} satisfies SoundStepPlayers;
