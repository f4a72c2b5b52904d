import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BrokenPart } from '#/components/failures/BrokenPart';
import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { Loading } from '#/components/loaders/Loading';
import { ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { goBack } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';

import { RELEARNED_KEY } from './memory-book';
import { ModalRelearn, type ModalRelearnHandle } from './ModalRelearn';
import { RelearnAll } from './RelearnAll';
import type { BookRequest } from './requests';
import { useBook } from './use-book';
import { VocabularyBookList } from './VocabularyBookList';

interface Props {
  title: string;
  request: BookRequest;
}

/**
 * The words or sentence patterns that the learner has learned, grouped by how well they remember them.
 * Remembered words can be learned again.
 */
export function BookScreen({ title, request }: Props) {
  const { isLoading, isFailed, groups, isReloading, load, reload } = useBook(request);
  const [selected, setSelected] = useState(0);
  const [hasNew, setNew] = useState(false);
  const [isAskingAll, setAskingAll] = useState(false);
  const relearning = useRef<ModalRelearnHandle>(null);

  const shown = groups[selected];
  const isInSight = !isLoading && !isFailed;
  const canRelearnAll = isInSight && shown?.key === RELEARNED_KEY && shown.sections.length > 0;

  function select(index: number) {
    setNew(false);
    setSelected(index);
  }

  function startOver() {
    select(0);
    load();
  }

  const relearnAll = canRelearnAll
    ? {
        iconRight: (
          <Text size={12} weight="semibold" style={styles.relearn}>
            Học lại tất cả
          </Text>
        ),
        labelRight: 'Học lại tất cả',
        onPressRight: () => setAskingAll(true),
      }
    : {};

  return (
    <View style={styles.screen}>
      <GlobalNewHeader
        title={title}
        iconLeft={<Icon name="arrow-left" />}
        onPressLeft={goBack}
        {...relearnAll}
      />
      <ScreenContent
        isLoading={isLoading}
        isFailed={isFailed}
        isEmpty={!groups.length}
        onReload={load}
        hasWayOut={false}
      >
        <GlobalErrorBoundries fallBackComponent={BrokenPart}>
          <VocabularyBookList
            groups={groups}
            selected={selected}
            onChangeIndex={select}
            hasNew={hasNew}
            onRelearn={(item) => relearning.current?.onShow(item)}
          />
        </GlobalErrorBoundries>
        {isReloading && <Loading />}
      </ScreenContent>
      <ModalRelearn ref={relearning} handleInit={() => reload(() => setNew(true))} />
      <RelearnAll isVisible={isAskingAll} onClose={() => setAskingAll(false)} onDone={startOver} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  relearn: { color: CommonColors.jade_green },
});
