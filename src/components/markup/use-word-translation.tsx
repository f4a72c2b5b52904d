import { useEffect, useState } from 'react';

import { useRequest } from '#/store/use-request';

import { ggTranslate, showUntranslated, type Untranslated } from './requests';
import type { TappedWord } from './TappableWord';
import { TranslationBubble } from './TranslationBubble';

/** Milliseconds that it takes to read a translation. */
const SHOWN_FOR = 3500;

/** What the translation service is asked for. */
const bare = (word: string) => word.replace(/[^\w\s]/g, '');

interface Options {
  /** Milliseconds for which a translation stays. */
  timeout?: number;
  /** Its time begins again with each tap and each translation; else it runs from the first tap. */
  isRenewed?: boolean;
}

/**
 * Translates the word that was tapped last. `bubble` goes into the view that holds the words.
 */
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
    // A dash or a gap between words.
    if (!text.trim()) return;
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
