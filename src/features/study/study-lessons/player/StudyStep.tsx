import { useEffect } from 'react';

import { ScreenContent } from '#/components/ScreenContent';
import { useLoadedComponent } from '#/hooks/loaded-component';

import { NextQuestion } from '../NextQuestion';
import type { StudyStepProps } from '../step';
import { playerOf, rulesOf, type LoadPlayer } from '../step-table';
import { noteAction, studyName } from '../watching';
import { openerOf } from './route-steps';
import { RouteStep } from './RouteStep';

function InlineStep({ load, step }: { load: LoadPlayer; step: StudyStepProps }) {
  const { Loaded, isFailed, retry } = useLoadedComponent(load);
  if (Loaded) return <Loaded {...step} />;
  return (
    <ScreenContent
      isLoading={!isFailed}
      isFailed={isFailed}
      onReload={retry}
      hasWayOut={rulesOf(step.data.type).hidesHeader}
      onLeave={step.handleClose}
    />
  );
}

function UnknownStep({ data: { type }, onNext }: StudyStepProps) {
  useEffect(() => noteAction(studyName('_default_body'), { type_learn: type }), [type]);
  return <NextQuestion onNext={onNext} />;
}

/**
 * Shows one step: inside the lesson, or on a screen of its own. If the app doesn't know its type, a button
 * that skips it is shown instead.
 */
export function StudyStep(step: StudyStepProps) {
  const load = playerOf(step.data.type);
  if (load) return <InlineStep load={load} step={step} />;
  const open = openerOf(step.data.type);
  if (open) return <RouteStep onOpen={() => open(step)} onLeave={step.handleCloseWithChat} />;
  return <UnknownStep {...step} />;
}
