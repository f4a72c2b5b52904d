import { StyleSheet, View } from 'react-native';

import { LOADING_MODE } from '#/constants/interface';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { GlobalButton } from '../buttons/GlobalButton';
import { Text } from '../Text';
import { Loading } from './Loading';
import { hideLoading, showLoading } from './loading-facade';

/** How long the loader shows, in milliseconds. */
const WAIT_MS = 3000;

export default function LoadingDemo() {
  return (
    <>
      <GlobalButton
        isLinear
        text="Chờ ba giây"
        onPress={() => {
          showLoading();
          setTimeout(hideLoading, WAIT_MS);
        }}
      />
      {Object.values(LOADING_MODE).map((mode) => (
        <View key={mode} style={styles.screen}>
          <Text>{mode}</Text>
          <Loading mode={mode} />
        </View>
      ))}
      <View style={styles.screen}>
        <Loading color={CommonColors.jade_green} style={styles.clear} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  screen: { height: ratioW(120), backgroundColor: CommonColors.jade_green9 },
  clear: { backgroundColor: CommonColors.transparent },
});
