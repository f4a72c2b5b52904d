import { useRef } from 'react';

import { GlobalButton } from '#/components/buttons/GlobalButton';

import { TaskFinish, type TaskFinishHandle } from './TaskFinish';

const TASKS = [{ text: 'Gọi đồ uống' }, { text: 'Hỏi giá và trả tiền' }];

export default function TaskFinishDemo() {
  const notice = useRef<TaskFinishHandle>(null);
  return (
    <>
      <GlobalButton
        isLinear
        text="Xong nhiệm vụ"
        onPress={() => notice.current?.handleShow(TASKS)}
      />
      <TaskFinish ref={notice} />
    </>
  );
}
