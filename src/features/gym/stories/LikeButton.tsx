/*
 * Shows a heart and a number of likes, and sends one toggle for each press. The state is split in
 * two: what the server last said, and how many presses it has yet to answer. The heart is computed
 * from both, so it follows the finger, while the number comes from the server's side alone. Each
 * reply or failure takes one press off the count, and only a reply changes what the server said.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { showFailure } from '#/components/toasts/show-failure';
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

/** Likes a story, or takes the like back. The heart changes at once, the number when the reply comes. */
export function LikeButton({ id, detail }: Props) {
  const [like] = useRequest(likeStory);
  /** The state from the server's last reply. */
  const [told, setTold] = useState({
    isLiked: detail.story_favorite_status ?? false,
    likes: detail.story_favorite_point ?? 0,
  });
  /** The number of presses that the server hasn't answered yet. */
  const [awaited, setAwaited] = useState(0);
  const { likes } = told;
  // Each press reverses the like, so only an odd number of open presses changes the picture. If
  // the server said "not liked", 1 open press shows a full heart, 2 an empty one and 3 a full one.
  const isLiked = awaited % 2 ? !told.isLiked : told.isLiked;

  function toggle() {
    // Must run exactly once per press, whatever the outcome. A press that stayed in the count
    // would leave the heart reversed for good. The updater form keeps the count right when several
    // presses or replies fall into one render.
    const settle = () => setAwaited((presses) => presses - 1);
    setAwaited((presses) => presses + 1);
    like({
      data: { story_id: id },
      onSuccess(reply = {}) {
        settle();
        // Missing fields are filled from the state before: the like is reversed, as the press
        // asked, and the number is kept.
        setTold((before) => ({
          isLiked: reply.current_favorite_status ?? !before.isLiked,
          likes: reply.current_favorite_point ?? before.likes,
        }));
      },
      // Leaves `told` alone. With "not liked" and 1 open press the heart is full, and when the
      // count drops to 0 it is empty again, so no separate undo is needed.
      onFail(failure) {
        settle();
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
