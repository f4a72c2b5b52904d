import { useEffect, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import type { GlobalLoadingHandle } from '#/components/loaders/GlobalLoadingWithRef';
import { Shimmer } from '#/components/loaders/Shimmer';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { showFailure } from '#/components/toasts/show-failure';
import { useSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { requestBranches, requestSwapBranch } from '../requests';
import type { Branch } from '../store/branches';

interface Props {
  isLoadingContentLevel: boolean;
  /** Whether the learner is on the communication road. The switch leads to the other road. */
  isTalking: boolean;
  loadingRef?: RefObject<GlobalLoadingHandle | null>;
}

/** The switch between the two roads. Its label names the current one. */
export function BranchComponent({ isLoadingContentLevel, isTalking, loadingRef }: Props) {
  const { branches, isLoading } = useSelector(({ branch }) => branch);
  const isVocabulary = useSelector(({ stage }) => stage.branch_type === 'TU_VUNG');
  const [swapBranch, isSwapping] = useRequest(requestSwapBranch);
  const [askForBranches] = useRequest(requestBranches);

  // The loader is hidden when the reply comes, or when this component unmounts before that.
  useEffect(() => {
    if (!isSwapping) return undefined;
    const loader = loadingRef?.current;
    loader?.handleChangeLoading(true);
    return () => loader?.handleChangeLoading(false);
  }, [isSwapping, loadingRef]);

  function swapAmong(roads: Branch[] = []) {
    const target = isTalking ? 'TU_VUNG' : 'GIAO_TIEP';
    const branch_id = roads.find(({ branch_type }) => branch_type === target)?.branch_id;
    swapBranch({ data: { branch_id }, onFail: showFailure });
  }

  function handleSwapBranch() {
    if (branches.length > 0) return swapAmong(branches);
    // The list of roads couldn't be loaded when the tab opened, so it is requested again.
    askForBranches({
      data: {},
      onSuccess: (reply) => swapAmong(reply?.branches),
      onFail: showFailure,
    });
  }

  return (
    <View style={styles.row}>
      {isLoadingContentLevel || isLoading ? (
        <Shimmer style={styles.placeholder} />
      ) : (
        <Pressable activeOpacity={0.8} disabled={isSwapping} onPress={handleSwapBranch}>
          <Gradient
            colors={['rgba(0, 0, 0, 0.03)', 'rgba(0, 0, 0, 0.01)']}
            angle={180}
            style={styles.pill}
          >
            <Text size={12} weight="regular" style={styles.label}>
              {`Lộ trình ${isVocabulary ? 'nền tảng' : 'giao tiếp'}`.toUpperCase()}
            </Text>
            <Icon name="swap" size={ratioW(14)} color={CommonColors.blue1} />
          </Gradient>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', alignItems: 'center', marginTop: 16 },
  placeholder: { flex: 0, width: ratioW(173), height: ratioH(28), borderRadius: 10 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(8),
    height: 40,
    paddingHorizontal: ratioW(14),
    borderWidth: 0.5,
    borderColor: '#2532551A',
    borderRadius: 21,
  },
  label: { lineHeight: ratioW(18), color: CommonColors.blue1 },
});
