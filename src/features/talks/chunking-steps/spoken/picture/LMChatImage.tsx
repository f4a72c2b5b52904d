import { StyleSheet, View } from 'react-native';

import { GlobalImage } from '#/components/loaders/GlobalImage';
import { Pressable } from '#/components/Pressable';
import { ratioW } from '#/theme/scale';

import { withAvatar, WrapChat } from '../../chat/chat-row';
import { chatStyles } from '../../chat/chat-styles';

interface PicturesProps {
  isUser?: boolean;
  /** The addresses of the pictures. A single one is shown large, several are small. */
  arrImages: readonly string[];
  /** Called when the learner presses a picture. Without it, the pictures aren't buttons. */
  onPressImage?: (index: number) => void;
}

const ChatImage = ({ isUser = false, arrImages, onPressImage }: PicturesProps) => {
  const size = ratioW(arrImages.length > 1 ? 100 : 200);
  return (
    <View style={[chatStyles.wChat, styles.pictures, isUser && chatStyles.wBgUser]}>
      {arrImages.map((uri, index) => {
        const picture = (
          <GlobalImage
            key={index}
            source={{ uri }}
            alt="Hình minh họa"
            style={[styles.picture, { width: size, height: size }]}
          />
        );
        if (!onPressImage) return picture;
        return (
          <Pressable key={index} label="Xem hình lớn" onPress={() => onPressImage(index)}>
            {picture}
          </Pressable>
        );
      })}
    </View>
  );
};

const imagesFor = withAvatar(ChatImage);
const BotImages = imagesFor({ isUser: false });
const UserImages = imagesFor({ isUser: true });

/** A message that consists of pictures, from the learner or the character. */
export function LMChatImage({ avatarUrl, ...props }: PicturesProps & { avatarUrl?: string }) {
  const Images = props.isUser ? UserImages : BotImages;
  return (
    <WrapChat isUser={props.isUser}>
      <Images {...props} url={avatarUrl} />
    </WrapChat>
  );
}

const styles = StyleSheet.create({
  pictures: { flexShrink: 1, gap: ratioW(8) },
  picture: { borderRadius: ratioW(16) },
});
