import { Pair } from './pair/Pair';
import { Pratice } from './Pratice';
import { PraticePronunciation } from './PraticePronunciation';
import { Speak } from './Speak';
import type { SoundStepPlayers } from './step';

export default {
  Speak,
  Pair,
  Pratice,
  Pratice_pronunciation: PraticePronunciation,
} satisfies SoundStepPlayers;
