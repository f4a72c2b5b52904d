import { useState } from 'react';

import { useRequest } from '#/store/use-request';

import type { Origin } from '../issue-report-form';
import { getReportLearnAction } from '../requests';

/** The options that the server has for a screen: absent while they load, and when that failed. */
export function useIssueOptions() {
  const [options, setOptions] = useState<string[]>();
  const [ask, isLoading] = useRequest(getReportLearnAction);

  function load({ feature, screen }: Origin) {
    setOptions(undefined);
    ask({
      data: { feature, screen },
      onSuccess: ({ data }) => {
        const { issue } = (data ?? {}) as { issue?: string[] };
        setOptions(Array.isArray(issue) ? issue : []);
      },
    });
  }

  return { options, isLoading, load };
}
