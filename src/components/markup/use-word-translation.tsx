import { useEffect, useState } from 'react';

import { useRequest } from '#/store/use-request';
import { plainText } from '#/utils/texts';

import { ggTranslate, showUntranslated, type Untranslated } from './requests';
import type { TappedWord } from './TappableWord';
import { TranslationBubble } from './TranslationBubble';

/** How long a translation stays by default, in milliseconds: long enough to be read. */
const SHOWN_FOR = 3500;

/**
 * The word without punctuation, as the translation service needs it. Letters of any language stay, and so do
 * accents that are characters of their own.
 */
const bare = (word: string) => plainText(word).replace(/[^\p{L}\p{M}\w\s]/gu, '');

interface Options {
  /** How long a translation stays after the first tap, in milliseconds. */
  timeout?: number;
  /** Counts `timeout` from the arrival of each translation, not from the first tap. */
  isRenewed?: boolean;
}

/** Translates the word that was tapped last. Put `bubble` into the view that contains the words. */
export function useWordTranslation({ timeout = SHOWN_FOR, isRenewed = false }: Options = {}) {
  const [word, setWord] = useState<TappedWord>();
  const [translation, setTranslation] = useState('');
  const [translate, isLoading] = useRequest(ggTranslate);

  const isRunning = word !== undefined && !(isRenewed && isLoading);
  useEffect(() => {
    if (!isRunning) return undefined;
    const timer = setTimeout(setWord, timeout, undefined);
    return () => clearTimeout(timer);
  }, [isRunning, timeout]);

  function ask(next: TappedWord) {
    const text = bare(next.text);
    // Nothing to translate: the learner has tapped a dash, an emoji or a gap between words.
    if (!/[\p{L}\p{N}]/u.test(text)) return;
    setWord(next);
    setTranslation('');
    translate({
      data: { word: text },
      onSuccess: ({ sentences }) => setTranslation(sentences?.[0]?.trans ?? ''),
      onFail(failure: Untranslated) {
        if (failure.result) setTranslation(failure.result);
        else showUntranslated(failure);
      },
    });
  }

  return {
    ask,
    close: () => setWord(undefined),
    selected: word?.text,
    bubble: word && (
      <TranslationBubble word={word.place} text={translation} isLoading={isLoading} />
    ),
  };
}
