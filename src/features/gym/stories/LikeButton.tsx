import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { showFailure } from '#/components/toasts/show-failure';
import { updateLikeStory } from '#/features/study/study/store/actions';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import type { Id } from '#/utils/id';
import { viewNumber } from '#/utils/numbers';

import { likeStory, type StoryDetail } from './requests';

interface Props {
  id: Id;
  detail: StoryDetail;
}

/** Each press turns the like round. The heart shows it at once, the number with the reply. */
export function LikeButton({ id, detail }: Props) {
  const dispatch = useDispatch();
  const [like] = useRequest(likeStory);
  const [isLiked, setLiked] = useState(detail.story_favorite_status ?? false);
  const [likes, setLikes] = useState(detail.story_favorite_point ?? 0);

  function toggle() {
    setLiked(!isLiked);
    like({
      data: { story_id: id },
      onSuccess(data = {}) {
        const { current_favorite_point = likes, current_favorite_status = !isLiked } = data;
        setLikes(current_favorite_point);
        setLiked(current_favorite_status);
        dispatch(updateLikeStory({ story_id: id, data: { current_favorite_point } }));
      },
      onFail(failure) {
        setLiked(isLiked);
        showFailure(failure);
      },
    });
  }

  return (
    <Pressable
      label={`Thích, ${viewNumber(likes)} lượt`}
      selected={isLiked}
      style={styles.button}
      onPress={toggle}
    >
      <Icon
        name="heart"
        filled={isLiked}
        color={isLiked ? CommonColors.red3 : CommonColors.gray11}
      />
      <Text size={16} weight="semibold" style={styles.count}>
        {viewNumber(likes)}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    gap: ratioW(8),
    paddingVertical: ratioW(10),
    paddingHorizontal: ratioW(20),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white1,
  },
  count: { color: CommonColors.text1 },
});
