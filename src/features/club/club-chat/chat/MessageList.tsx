import type { ReactNode, Ref } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { NextPage } from '#/components/paged-list/NextPage';
import { ScreenContent } from '#/components/ScreenContent';
import { ratioW } from '#/theme/scale';
import { isSame, type Id } from '#/utils/id';

import type { Conversation } from './conversation';
import { ItemMessage } from './ItemMessage';

const BATCH = 20;

/**
 * Keeps the visible messages in place when others are added. But if the newest message is visible, the list
 * scrolls to the one that has just been added.
 */
const STEADY = { minIndexForVisible: 0, autoscrollToTopThreshold: ratioW(80) };

interface Props extends Pick<Conversation, 'messages' | 'page'> {
  ref: Ref<FlatList>;
  partnerId?: Id;
  reload: () => void;
  loadOlder: () => void;
  /** Shown in place of the messages while there are none. */
  children: ReactNode;
}

/** The messages, with the newest at the bottom. Older ones load as the learner scrolls up. */
export function MessageList({
  ref,
  partnerId,
  messages,
  page,
  reload,
  loadOlder,
  children,
}: Props) {
  if (!messages.length) {
    return (
      <ScreenContent
        isLoading={!!page && !page.hasFailed}
        isFailed={!!page}
        hasWayOut={false}
        onReload={reload}
      >
        {children}
      </ScreenContent>
    );
  }
  return (
    <FlatList
      ref={ref}
      inverted
      data={messages}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item, index }) => (
        <ItemMessage
          message={item}
          isOwn={!isSame(item.club_user_id, partnerId)}
          isNewest={index === 0}
          isTurn={!isSame(item.club_user_id, messages[index + 1]?.club_user_id)}
        />
      )}
      ListHeaderComponent={
        page?.name === 'newest' && page.hasFailed ? <NextPage isFailed onRetry={reload} /> : null
      }
      ListFooterComponent={
        page?.name === 'older' ? <NextPage isFailed={page.hasFailed} onRetry={loadOlder} /> : null
      }
      onEndReached={() => {
        if (!page) loadOlder();
      }}
      onEndReachedThreshold={0.3}
      initialNumToRender={BATCH}
      maxToRenderPerBatch={BATCH}
      windowSize={20}
      updateCellsBatchingPeriod={200}
      maintainVisibleContentPosition={STEADY}
      bounces={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.messages}
    />
  );
}

const styles = StyleSheet.create({
  messages: { padding: ratioW(16) },
});
