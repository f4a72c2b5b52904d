import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import type { AccessType } from '#/features/course/learn-feed/topics';
import { GlobalVariable } from '#/services/global-variable';
import { navigate } from '#/services/navigation';

import { SituationHomeContext, type SituationHome } from '../context';
import { MyPractice } from './MyPractice';

jest.mock('#/components/windows/popup-facade');
jest.mock('#/services/navigation', () => ({ navigate: jest.fn() }));
jest.mock('#/services/tracking');

const practice = { background: 'b.png', avatar: 'a.png', structures: [1, 2] };

function Road({ access_type }: { access_type?: AccessType }) {
  const [home, setHome] = useState<SituationHome>({
    structure_practice: practice,
    lesson_suggest_data: { access_type },
  });
  return (
    <SituationHomeContext value={home}>
      <MyPractice data={null} setSituationHomeContext={setHome} />
    </SituationHomeContext>
  );
}

const entry = () => screen.queryByLabelText('Ôn tập mẫu câu');

beforeEach(() => jest.clearAllMocks());

it.each([
  [undefined, undefined, true],
  [undefined, 'DEVICE', true],
  [undefined, 'USER', false],
  [undefined, 'PRO', false],
  ['token', 'PRO', true],
] as const)(
  'opens the review only if the learner may open the next lesson (token: %s, access: %s, opens: %s)',
  (accessToken, access, isOpen) => {
    Object.assign(GlobalVariable, { accessToken });
    render(<Road access_type={access} />);
    fireEvent.press(entry()!);
    expect(entry() === null).toBe(isOpen);
    expect(handleShowPopupRegister).toHaveBeenCalledTimes(isOpen ? 0 : 1);
    const opened = [
      'CHOOSE_OPTIONS_PRACTICE_SCREEN',
      { data: { background: 'b.png', avatar: 'a.png', dataPractice: practice } },
    ];
    expect(jest.mocked(navigate).mock.calls).toEqual(isOpen ? [opened] : []);
  },
);
