import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { Progress } from '../display/Spinner';
import { PopupService } from '../popups/PopupService';
import { getColorTokenByName } from '../theming/tokensUtils';
import { type JobProgressBarProps, jobProgressSlot } from './jobProgressSlot';
import { GenericModalPortal } from './ModalPortal';
import { DEFAULT_MODAL_ID, MODAL_TYPE, type ModalOptions } from './modalTypes';
import { showModal } from './showModal';
import './texts';

type CommonOptions = Pick<ModalOptions, 'id' | 'title' | 'content' | 'isInGlobalPanel'> & {
  /** Whether to say that the dialog closes by itself. */
  hasAutoCloseNote?: boolean;
};

interface JobOptions extends CommonOptions, Omit<JobProgressBarProps, 'modifications'> {
  buttons?: ModalOptions['buttons'];
  /** If set, the dialog is returned as an element to render, instead of being opened. */
  portalConfig?: { id?: string; isOpened?: boolean; onEsc?: () => void };
}

interface AsyncOptions {
  promise: Promise<unknown>;
  progressMessage?: ReactNode;
  title?: ReactNode;
  /** The dialog opens after this time, in ms, even if the promise has settled by then. */
  delay?: number;
  id?: string;
}

/** Dialogs that show progress until a job or promise has finished. */
export const progressModals = {
  /** The dialog stays open until the returned function is called, or the user closes it. */
  progress({
    id = DEFAULT_MODAL_ID,
    title = localize('core.saving'),
    content,
    hasAutoCloseNote = false,
    ...options
  }: CommonOptions & Pick<ModalOptions, 'buttons' | 'onClose'>) {
    showModal({
      ...options,
      id,
      title,
      type: MODAL_TYPE.PROGRESS,
      content: <ProgressContent content={content} hasAutoCloseNote={hasAutoCloseNote} />,
    });
    return () => PopupService.closeById(id);
  },

  showProgress(content: ReactNode, title?: ReactNode, id?: string) {
    return progressModals.progress({ content, title, id });
  },

  /** Shows the progress of a job that the service runs. */
  jobProgress({
    id,
    title,
    buttons = [],
    isInGlobalPanel,
    portalConfig,
    hasAutoCloseNote = true,
    ...job
  }: JobOptions) {
    const content = <JobProgressContent {...job} hasAutoCloseNote={hasAutoCloseNote} />;
    const dialog = { type: MODAL_TYPE.LIVE_PROGRESS, title, content, buttons };
    if (portalConfig) return <GenericModalPortal {...dialog} {...portalConfig} />;
    showModal({ ...dialog, id, isInGlobalPanel });
    return undefined;
  },

  /** Shows progress until a promise settles. Handling a rejection is up to the calling code. */
  async progressAsync({
    promise,
    progressMessage: content,
    title,
    delay,
    id = 'withProgressModal',
  }: AsyncOptions): Promise<void> {
    const settled = promise.then(
      () => {},
      (error) => console.error(error),
    );
    if (delay) await new Promise((resolve) => setTimeout(resolve, delay));
    const close = progressModals.progress({ content, title, id });
    await settled;
    close();
  },
};

interface ProgressContentProps {
  content?: ReactNode;
  hasAutoCloseNote?: boolean;
}

const AutoCloseNote = () => (
  <div className="c-progress-bar__auto-close-note">{localize('modals.autoCloseNote')}</div>
);

const ProgressContent = ({ content, hasAutoCloseNote }: ProgressContentProps) => (
  <>
    {content}
    <div className="progress">
      <Progress />
      {hasAutoCloseNote && <AutoCloseNote />}
    </div>
  </>
);

function JobProgressContent({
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
