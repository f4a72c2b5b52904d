export type Sentence = [en: string, vi: string];

/**
 * Some words of a sentence, the same words with one of them in a wrong place, and their grammatical roles.
 */
export type WordOrder = [right: string, wrong: string, roles: string];

/** What a word is taught with. Its meaning and pronunciation are in the dictionary, `words.json`. */
export interface WordEntry {
  /** A Vietnamese sentence with the English word in it, from which its meaning can be guessed. */
  mixed: string;
  /**
   * The sentence that the word's clip says. Keep it short: after the answer, it has only two seconds to play
   * again before the step closes.
   */
  heard: Sentence;
  /** A sentence with the word, which no other word of the same level could replace. */
  read: Sentence;
  /** Set if the word's picture shows it so clearly that the learner can be asked to name it. */
  isPictured?: true;
  /** Some words of `read`, whose order the learner practises. */
  order?: WordOrder;
}

export interface PhraseEntry {
  meaning: string;
  pronunciation: string;
  /**
   * A Vietnamese sentence with the phrase in it. A phrase that begins with "I" must begin the sentence,
   * because the app shows phrases in lower case anywhere else.
   */
  mixed: string;
  heard: Sentence;
  /** A sentence in which the phrase makes no sense. */
  misused: Sentence;
  /** Something that a partner says, the reply with the phrase, and replies that miss the point. */
  talk: { cue: string; reply: Sentence; wrong: string[] };
}

export interface FunFacts {
  scene: string;
  facts: [title: string, text: string][];
}

export interface StructureEntry {
  /** What the structure is used for, in Vietnamese. */
  name: string;
  /** The words that stay the same and the part to fill in, in both languages. */
  en: [fixed: string, open: 'N' | 'V' | 'V-ing'];
  vi: [fixed: string, open: string];
  /** Set if the part to fill in comes first in Vietnamese. */
  isOpenFirst?: true;
  /**
   * A short story in two halves: somebody needs the structure, and then finds it. Words between underscores
   * are highlighted.
   */
  story: { scene: string; need: string[]; rescue: string[] };
  /** Each English sentence begins with the words that stay the same. */
  examples: [Sentence, Sentence];
  tip: string;
  /** The right answer comes first, both in `scenes` and in the `choices` of `gap`. */
  picture: { sentence: string; scenes: string[] };
  gap: { scene: string; question: string; choices: string[] };
  arrange: Sentence;
  sort: { right: string[]; wrong: string[] };
}

/**
 * What a sentence of the communication road is taught with. The sentence itself and its translation are the
 * titles of its lesson.
 */
export interface SentenceEntry {
  ipa: string;
  scene: string;
  /**
   * What a partner says before the sentence. The sentence and its variant, another way to put it, must both
   * fit as a reply.
   */
  cue: Sentence;
  variant: Sentence;
  /** Set if the variant is also accepted where the learner has to say the sentence in English. */
  isAlike?: true;
  /** The key word. It must come in the middle or at the end of the sentence, and of its variant. */
  word: [en: string, ipa: string, wordClass: string, vi: string];
  /** A Vietnamese sentence with the word in it, from which its meaning can be guessed. */
  mixed?: string;
  /** Some words of the variant, whose order the learner practises. */
  order?: WordOrder;
  /** A word of the variant that the learner can name when they see its picture. */
  pictured?: string;
  pattern?: PatternEntry;
  extension?: ExtensionEntry;
}

/**
 * What the sentence and its variant have in common: both begin with the same words. Words between
 * underscores are highlighted.
 */
export interface PatternEntry {
  /** The words that stay the same and the part to fill in, in both languages. */
  en: [fixed: string, open: string];
  vi: [fixed: string, open: string];
  /**
   * A situation in one sentence: who has met whom. `need` is what one of them wants to know about the other.
   */
  setting: string;
  need: string;
  tip: string;
}

/** A longer answer: two ideas and the word that joins them. */
export interface ExtensionEntry {
  /** The key words of an idea are between "<hide>" tags, together with the full stop if it follows them. */
  ideas: [Idea, Idea];
  link: Sentence;
}

interface Idea {
  role: string;
  question: string;
  answer: Sentence;
}
