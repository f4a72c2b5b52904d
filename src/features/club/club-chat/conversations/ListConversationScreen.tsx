import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { screen } from '#/components/screen';
import { ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { CLUB_TRACKING, trackingScreen, trackPress } from '#/features/club/club-base/tracking';
import { useSettled } from '#/hooks/settled';
import { goBack, navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import type { ClubConversation } from '../records';
import { usePresence } from '../use-presence';
import { ItemConversation, ROW_HEIGHT } from './ItemConversation';
import { LoadMoreConversation } from './LoadMoreConversation';
import { markTeamRead } from './team';
import { useConversations } from './use-conversations';

const IN_LIST = { period: 30_000, grace: 10 };

const write = (userInfo: ClubConversation) => navigate(SCREEN_NAME.CHAT_SCREEN, { userInfo });

function openConversation(value: ClubConversation) {
  write(value);
  if (value.type === 'ADMIN') void markTeamRead();
}

function meet(person: ClubConversation) {
  trackPress(CLUB_TRACKING.TAB_CLUB_NHAN_TIN, 'lam_quen');
  write(person);
}

/** The learner's conversations, and people to get to know. */
function ListConversationScreen() {
  // False while the screen slides in, so that nothing loads or changes during the animation.
  const isInFront = useSettled(useIsFocused());
  const { conversations, suggested, isBusy, frame, ...more } = useConversations(isInFront);
  const people = [...conversations, ...suggested].flatMap(({ club_user_id = [] }) => club_user_id);
  const presence = usePresence(people, isInFront && !isBusy, IN_LIST);
  const { paddingBottom } = useSafeAreaPadding();
  useEffect(() => trackingScreen(CLUB_TRACKING.TAB_CLUB_NHAN_TIN), []);

  return (
    <View style={styles.screen}>
      <GlobalNewHeader
        iconLeft={<Icon name="arrow-left" />}
        title="Tin nhắn"
        titleStyle={Fonts.BeVietnamProSemiBold}
        onPressLeft={goBack}
      />
      <ScreenContent {...frame} hasWayOut={false}>
        <FlatList
          data={conversations}
          keyExtractor={({ conversation_id, club_user_id }) =>
            String(conversation_id ?? club_user_id ?? 'team')
          }
          initialNumToRender={BATCH}
          maxToRenderPerBatch={BATCH}
          getItemLayout={(_, index) => ({ index, length: STEP, offset: index * STEP })}
          contentContainerStyle={[styles.content, { paddingBottom: paddingBottom + ratioW(24) }]}
          renderItem={({ item }) => (
            <View style={styles.place}>
              <ItemConversation
                value={item}
                presence={presence[item.club_user_id ?? '']}
                onPress={() => openConversation(item)}
              />
            </View>
          )}
          ListFooterComponent={
            <>
              {more.hasMore && (
                <LoadMoreConversation isLoading={more.isLoadingMore} onPress={more.loadMore} />
              )}
              {suggested.length > 0 && (
                <View style={styles.suggested}>
                  <Text accessibilityRole="header" size={18} weight="bold">
                    Gợi ý làm quen
                  </Text>
                  {suggested.map((person) => (
                    <ItemConversation
                      key={person.club_user_id}
                      isSuggest
                      value={person}
                      presence={presence[person.club_user_id ?? '']}
                      onPress={() => meet(person)}
                    />
                  ))}
                </View>
              )}
            </>
          }
        />
      </ScreenContent>
    </View>
  );
}

const BATCH = 20;
const GAP = ratioW(12);
const STEP = ratioW(ROW_HEIGHT) + GAP;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  content: { paddingHorizontal: ratioW(16), paddingTop: ratioW(8) },
  place: { height: STEP },
  suggested: { gap: GAP, paddingTop: ratioW(12) },
});

export default screen(SCREEN_NAME.LIST_CONVERSATION_SCREEN, ListConversationScreen);
