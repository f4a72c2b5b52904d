import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { glow } from '#/components/graphics/glow';
import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import type { AIReply } from '#/features/talks/voice-chat/ai-request';
import { isSuccess } from '#/store/answer';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { HEAD, ItemQuibo } from './ItemQuibo';
import { getQuiboWorldAction, type AITopicListReply, type QuiboWorldTopics } from './requests';

interface Props {
  /**
   * The latest page of topics. If the role-play worlds have failed to load, each new page makes this card
   * request them again.
   */
  latest?: AITopicListReply;
}

/** The card with the worlds of role-plays. It renders nothing until they have loaded. */
export function QuiboWorldTab({ latest }: Props) {
  const [load, isLoading] = useRequest(getQuiboWorldAction);
  const [reply, setReply] = useState<AIReply<QuiboWorldTopics>>();

  const loadMissing = useEffectEvent(() => {
    if (!reply && !isLoading) load({ onSuccess: setReply });
  });
  useEffect(() => loadMissing(), [latest]);

  if (!reply?.data || !isSuccess(reply)) return null;
  const { title, description, topics = [], is_show_experiment_button } = reply.data;
  return (
    <View style={styles.card}>
      <View style={styles.heading}>
        <Text role="heading" size={30} weight="bold" style={styles.title}>
          {title}
        </Text>
        <Icon filled name="sparkles" size={ratioW(22)} color={CommonColors.yellow} />
      </View>
      <Text size={14} style={styles.description}>
        {description}
      </Text>
      <ScrollView
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.grid}
      >
        {topics.map((topic) => (
          <ItemQuibo key={topic.topic_id} data={topic} />
        ))}
      </ScrollView>
      {is_show_experiment_button && (
        <View style={styles.badge}>
          <Text size={8} weight="bold" style={styles.light}>
            THỬ NGHIỆM
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: ratioW(360),
    maxHeight: ratioW(322),
    alignSelf: 'center',
    marginVertical: ratioW(16),
    paddingVertical: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: '#191D30',
  },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(8),
    marginHorizontal: ratioW(24),
  },
  light: { color: CommonColors.white },
  title: {
    flexShrink: 1,
    color: CommonColors.white,
    ...glow('rgba(255, 255, 255, 0.6)'),
  },
  description: { marginHorizontal: ratioW(24), color: CommonColors.white },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: ratioW(30),
    paddingTop: ratioW(15) + HEAD,
    paddingHorizontal: ratioW(24),
  },
  badge: {
    position: 'absolute',
    top: ratioW(20),
    right: ratioW(15),
    paddingHorizontal: ratioW(6),
    paddingVertical: ratioW(3),
    borderWidth: 1,
    borderRadius: ratioW(6),
    borderColor: '#FF7B00',
    backgroundColor: '#FF6F0059',
  },
});
