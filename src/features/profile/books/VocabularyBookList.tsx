import { SwipedPages } from '#/components/SwipedPages';
import { useVoices } from '#/media/use-voices';

import { BookPage } from './BookPage';
import { HeaderVocabularyBook } from './HeaderVocabularyBook';
import { RELEARNED_KEY, type BookGroup, type MemoryBookItem } from './memory-book';

interface Props {
  groups: BookGroup[];
  selected: number;
  onChangeIndex: (index: number) => void;
  /** Shows a red dot on the tab for new words: the learner has just chosen to learn a word again. */
  hasNew: boolean;
  onRelearn: (item: MemoryBookItem) => void;
}

/** The pages of a book, one for each group. Only one word is played at a time. */
export function VocabularyBookList({ groups, selected, onChangeIndex, hasNew, onRelearn }: Props) {
  const voices = useVoices();

  return (
    <SwipedPages
      pages={groups}
      selected={selected}
      onSelect={onChangeIndex}
      renderTabs={({ select }) => (
        <HeaderVocabularyBook
          groups={groups}
          selected={selected}
          hasNew={hasNew}
          onSelect={select}
        />
      )}
      renderPage={(group) => (
        <BookPage
          group={group}
          onPlay={(audio) => audio && voices.play(audio)}
          onRelearn={group.key === RELEARNED_KEY ? onRelearn : undefined}
        />
      )}
    />
  );
}
