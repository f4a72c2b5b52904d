import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { screen, type ScreenProps } from '#/components/screen';
import { ScreenContent } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { FilmButton } from '#/features/talks/video-talk/FilmButton';
import { useBlockBack } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { goBack } from '#/services/navigation';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { getVideoDemoClub } from '../requests';
import { GuideFilm } from './GuideFilm';

type Props = ScreenProps<typeof SCREEN_NAME.GUIDE_VIDEO_SCREEN, []>;

/** The screen with the film that explains the club. */
function GuideVideoScreen({ url = '' }: Props) {
  const [film, setFilm] = useState(url);
  const [findFilm, isLooking] = useRequest(getVideoDemoClub);
  const leave = useLeaveOnce(goBack);
  const top = useNavPadding() + ratioW(12);
  const isFocused = useIsFocused();
  useBlockBack();

  return (
    <View style={styles.screen}>
      {isFocused && <StatusBar style={film ? 'light' : 'dark'} />}
      <ScreenContent
        isLoading={isLooking}
        isFailed={!film}
        onReload={() => findFilm({ onSuccess: setFilm })}
        onLeave={leave}
      >
        <GuideFilm uri={film} onBroken={() => setFilm('')} onFinish={leave} />
      </ScreenContent>
      <View style={[styles.arrow, { top }]}>
        <FilmButton icon="arrow-left" label="Quay lại" onPress={leave} />
      </View>
    </View>
  );
}

export default screen(SCREEN_NAME.GUIDE_VIDEO_SCREEN, GuideVideoScreen);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  arrow: { position: 'absolute', left: ratioW(16) },
});
