import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { GlobalImage } from '#/components/loaders/GlobalImage';
import { screen } from '#/components/screen';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import type { StorySummary } from '#/features/study/study-lessons/store/slice';
import { useDraggedRow } from '#/platform/input/mouse-drag';
import { useReply } from '#/store/use-reply';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { LikeButton } from './LikeButton';
import { requestGetDetailStory } from './requests';
import { StoryCard } from './StoryCard';
import { StoryText, useStoryTranslation } from './StoryText';

function StoryDetailScreen({ item }: { item: StorySummary }) {
  const [story, setStory] = useState(item);
  const [isVietnameseShown, setVietnameseShown] = useState(false);
  return (
    <View style={styles.screen}>
      <GlobalNewHeader
        isShowLine
        title={story.title}
        iconLeft={<Icon name="arrow-left" />}
        onPressLeft={leaveScreen}
        iconRight={
          <Icon
            name="translate"
            color={isVietnameseShown ? CommonColors.jade_green : CommonColors.gray11}
          />
        }
        labelRight={isVietnameseShown ? 'Ẩn tiếng Việt' : 'Hiện tiếng Việt'}
        onPressRight={() => setVietnameseShown(!isVietnameseShown)}
      />
      <Story
        key={story.id}
        story={story}
        isVietnameseShown={isVietnameseShown}
        onChoose={setStory}
      />
    </View>
  );
}

export default screen('STORY_DETAIL_SCREEN', StoryDetailScreen, ['item']);

interface Props {
  story: StorySummary;
  isVietnameseShown: boolean;
  onChoose: (story: StorySummary) => void;
}

function Story({ story, isVietnameseShown, onChoose }: Props) {
  const { id, thumbnail } = story;
  const { reply: detail, frame } = useReply(requestGetDetailStory, { id });
  const translation = useStoryTranslation();
  const { paddingBottom } = useSafeAreaPadding();

  return (
    <ScrollView
      contentContainerStyle={[styles.content, { paddingBottom: paddingBottom + ratioW(24) }]}
      scrollEventThrottle={50}
      onScroll={translation.close}
    >
      {!!thumbnail && (
        <GlobalImage source={{ uri: thumbnail }} alt="" contentFit="cover" style={styles.picture} />
      )}
      <ScreenContent {...frame} isFailed={!detail}>
        {detail && (
          <>
            <View style={styles.page}>
              <StoryText
                passages={detail.scripts}
                isVietnameseShown={isVietnameseShown}
                translation={translation}
              />
              <LikeButton id={id} detail={detail} />
            </View>
            {!!detail.recommended_stories?.length && (
              <Others stories={detail.recommended_stories} onChoose={onChoose} />
            )}
          </>
        )}
      </ScreenContent>
    </ScrollView>
  );
}

interface OthersProps extends Pick<Props, 'onChoose'> {
  stories: StorySummary[];
}

function Others({ stories, onChoose }: OthersProps) {
  const row = useRef<ScrollView>(null);
  const dragProps = useDraggedRow(row);
  return (
    <View style={styles.others}>
      <Text accessibilityRole="header" size={16} weight="bold" style={styles.heading}>
        Có thể bạn thích
      </Text>
      <ScrollView
        ref={row}
        {...dragProps}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        {stories.map((story) => (
          <StoryCard key={story.id} story={story} onPress={() => onChoose(story)} />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  content: { flexGrow: 1 },
  picture: { height: ratioW(210) },
  page: { gap: ratioW(24), padding: ratioW(16) },
  others: { borderTopWidth: 1, borderColor: CommonColors.border, paddingTop: ratioW(16) },
  heading: { paddingHorizontal: ratioW(16), color: CommonColors.text1 },
  row: { gap: ratioW(12), padding: ratioW(16) },
});
