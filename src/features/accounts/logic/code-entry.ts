import { useState } from 'react';

/** The code as it is being typed, and what was wrong with the last one. */
export function useCodeEntry() {
  const [code, setCode] = useState('');
  const [error, setError] = useState('');

  /** Makes room for another code. Returns what the learner is told. */
  function refuse(reason?: string) {
    const shown = reason || 'Đã có lỗi xảy ra, bạn vui lòng thử lại nhé!';
    setCode('');
    setError(shown);
    return shown;
  }

  return { code, setCode, error, refuse };
}

export type CodeEntry = ReturnType<typeof useCodeEntry>;
