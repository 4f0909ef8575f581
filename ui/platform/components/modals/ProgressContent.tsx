/*
 * Renders the bodies of progress dialogs, one with a general indicator and one with a job's own
 * bar. The note about closing is just text: nothing here closes the dialog, so the code that opens
 * it must do so.
 */
import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { Progress } from '../display/Spinner';
import { getColorTokenByName } from '../theming/tokensUtils';
import { type JobProgressBarProps, jobProgressSlot } from './jobProgressSlot';
import './texts';

interface ProgressContentProps {
  content?: ReactNode;
  hasAutoCloseNote?: boolean;
}

const AutoCloseNote = () => (
  <div className="c-progress-bar__auto-close-note">{localize('modals.autoCloseNote')}</div>
);

export const ProgressContent = ({ content, hasAutoCloseNote }: ProgressContentProps) => (
  <>
    {content}
    <div className="progress">
      <Progress />
      {hasAutoCloseNote && <AutoCloseNote />}
    </div>
  </>
);

/**
 * `jobProgressSlot.Bar` is read at each render, so a bar that is set later appears with the next
 * one. The bar's look is fixed, as `modifications` comes after the spread.
 */
export function JobProgressContent({
  content,
  hasAutoCloseNote,
  ...job
}: ProgressContentProps & JobProgressBarProps) {
  const colorCode = getColorTokenByName('qnt_sys_color_success');
  return (
    <div className="job-progress">
      <div className="content">{content}</div>
      <jobProgressSlot.Bar {...job} modifications={{ bar: { width: 'FULL_WIDTH', colorCode } }} />
      {hasAutoCloseNote && <AutoCloseNote />}
    </div>
  );
}
