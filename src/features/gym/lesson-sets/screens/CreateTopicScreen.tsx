/*
 * Shows a form with one field, whose text becomes the name in a `createBucket` request. The reply,
 * the new set, goes to `goOn`, which decides where the learner continues. A failure keeps the form
 * open with the typed name, ready for another try.
 */
import { useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';

import { Loading } from '#/components/loaders/Loading';
import { popupAddWordRef } from '#/components/overlay-refs';
import { screen } from '#/components/screen';
import { leaveScreen } from '#/components/ScreenContent';
import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_NAME } from '#/constants/route-names';
import { FormField } from '#/features/account/accounts/components/FormField';
import { FormFooter } from '#/features/account/accounts/components/FormFooter';
import { FormScreen } from '#/features/account/accounts/components/FormScreen';
import { useLeaveOnce } from '#/hooks/leave-once';
import { replace } from '#/services/navigation';
import { useRequest } from '#/store/use-request';

import type { LessonSet } from '../records';
import { createBucket } from '../requests';

/**
 * The learner names a new lesson set, and then adds phrases to it. If they came from the popup that saves a
 * sentence, that popup opens again instead, with the new set.
 */
function CreateTopicScreen({ from }: { from?: 'popup' }) {
  const [name, setName] = useState('');
  const [request, isCreating] = useRequest(createBucket);
  const field = useRef<TextInput>(null);
  // A ref rather than state, because it changes at once. `isCreating` is updated only with a
  // render, so the keyboard's submit key and the button, pressed in quick succession, could both
  // still see it as false and create two sets.
  const hasAsked = useRef(false);

  // The screen is left in a later task, after the call that dismisses the keyboard has returned.
  const leave = useLeaveOnce(() => {
    Keyboard.dismiss();
    setTimeout(leaveScreen);
  });

  const goOn = (set: LessonSet) => {
    // Coming from the popup, this screen closes first and the popup then gets the new set.
    // Otherwise the editor replaces this screen, so going back from it doesn't lead to the
    // finished form.
    if (from === 'popup') {
      leaveScreen();
      popupAddWordRef.current?.onReload(set);
    } else replace(SCREEN_NAME.ADD_ITEM_TOPIC_SCREEN, { data: set, isNew: true });
  };

  function create() {
    if (hasAsked.current) return;
    hasAsked.current = true;
    request({
      data: { bucket_name: name },
      onSuccess: goOn,
      onFail(failure) {
        // Only a failure allows another request. After a success the flag stays set, so the same
        // form can't create a second set while it closes.
        hasAsked.current = false;
        showFailure(failure);
      },
    });
  }

  return (
    <>
      <FormScreen title="Tạo bộ bài học của tôi" field={field} onPressBack={leave}>
        <FormField
          ref={field}
          label="Đặt tên cho bộ bài học"
          placeholder="Chủ đề mới"
          removeSpaceInput={false}
          autoCapitalize="sentences"
          value={name}
          onChangeText={setName}
          onSubmitEditing={() => name && create()}
        />
        <FormFooter text="Tạo mới" isBusy={isCreating} isReady={!!name} onPress={create} />
      </FormScreen>
      {isCreating && <Loading />}
    </>
  );
}

export default screen('CREATE_TOPIC_SCREEN', CreateTopicScreen);
