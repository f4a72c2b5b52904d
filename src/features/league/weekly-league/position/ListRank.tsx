import { useEffect, useEffectEvent, useRef } from 'react';
import { FlatList } from 'react-native';

import { openLearner } from '../other-learner/open-learner';
import type { LeagueStanding } from '../records';
import { GroupBand, ItemRank } from './ItemRank';
import { layoutsOf } from './layouts';
import { HEADER_HEIGHT, ListHeader } from './ListHeader';
import { indexAtPosition, linesOf, placesGained, type Line } from './standing';

/**
 * The list scrolls to the learner after this many milliseconds. By then it has been laid out, and the
 * animation that presents the league still covers it.
 */
const SCROLL_AFTER_MS = 1000;
/**
 * After scrolling, the learner's row is this far below the top edge of the list, so that the next rivals are
 * visible above it.
 */
const ROW_FROM_TOP = 200;
/** Lets the last rows scroll clear of the footer. */
const FOOT_ROOM = { paddingBottom: 200 };

interface Props {
  standing: LeagueStanding;
  ownId?: number | string;
}

/** All learners of a league: those who go up, stay and go down. Scrolled to the learner's own position. */
export function ListRank({ standing, ownId }: Props) {
  const list = useRef<FlatList<Line>>(null);
  const lines = linesOf(standing);
  const layouts = layoutsOf(lines, HEADER_HEIGHT);
  const gained = placesGained(standing);

  const showPosition = useEffectEvent(() => {
    if (!lines.length) return;
    const index = Math.max(0, indexAtPosition(lines, standing.current_position));
    const offset = Math.max(0, layouts[index]!.offset - ROW_FROM_TOP);
    list.current?.scrollToOffset({ offset, animated: false });
  });
  useEffect(() => {
    const timer = setTimeout(() => showPosition(), SCROLL_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);

  return (
    <FlatList
      ref={list}
      data={lines}
      renderItem={({ item: { row, group } }) =>
        row ? (
          <ItemRank
            row={row}
            group={group}
            isOwn={row.user_id === ownId}
            gained={gained}
            onPress={() => openLearner(row.user_id)}
          />
        ) : (
          <GroupBand group={group} />
        )
      }
      getItemLayout={(_, index) => layouts[index]!}
      ListHeaderComponent={<ListHeader standing={standing} />}
      contentContainerStyle={FOOT_ROOM}
      bounces={false}
      showsVerticalScrollIndicator={false}
    />
  );
}
