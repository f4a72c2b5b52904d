import type { PayloadActionCreator } from '@reduxjs/toolkit';
import { useState } from 'react';

import type { RequestPayload } from '#/store/answer';
import { useRequest } from '#/store/use-request';

import type { Origin } from '../issue-report-form';
import { getReportLearnAction, type Issues } from '../requests';

export type IssueRequest = PayloadActionCreator<RequestPayload<Origin, Issues>>;

/** Loads the options of a report or survey. They are undefined while they load, and if that fails. */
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
