import type { PayloadActionCreator } from '@reduxjs/toolkit';
import { useState } from 'react';

import type { RequestPayload } from '#/store/answer';
import { useRequest } from '#/store/use-request';

import type { Origin } from '../issue-report-form';
import { getReportLearnAction, type Issues } from '../requests';

export type IssueRequest = PayloadActionCreator<RequestPayload<Origin, Issues | null>>;

/** The options that the server has for a screen: absent while they load, and when that failed. */
export function useIssueOptions(request: IssueRequest = getReportLearnAction) {
  const [options, setOptions] = useState<string[]>();
  const [ask, isLoading] = useRequest(request);

  function load({ feature, screen }: Origin) {
    setOptions(undefined);
    ask({
      data: { feature, screen },
      onSuccess: (issues) => setOptions(Array.isArray(issues?.issue) ? issues.issue : []),
    });
  }

  return { options, isLoading, load };
}
