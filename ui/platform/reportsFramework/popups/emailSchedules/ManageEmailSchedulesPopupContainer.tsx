/*
 * Loads the email schedules of a view, keeps them in answer and carries out what the user does in
 * ManageEmailSchedulesPopup. The first load leaves the progress display to that popup, while later
 * work goes through run, which opens a progress modal and collects failure reasons. The editor
 * opens as a popup of its own and has the list read again through its update callback. On closing,
 * componentClose tells the report whether an active schedule remains.
 */
import { localize } from '@tovu/i18n';
import { type Ref, useImperativeHandle, useState } from 'react';
import { Modal } from '../../../components/modals/Modal';
import { type ShownInPopup, ViewPopupService } from '../../../components/popups/ViewPopupService';
import { Complaint } from '../../../core/http/Complaint';
import { explainFailure } from '../../../core/http/explainFailure';
import { isRefusal } from '../../../core/http/isRefusal';
import { useEffectOnce, useEvent } from '../../../core/react/hooks/commonHooks';
import type { ReportEmailSettings } from '../../../services/reports/reportViewRecords';
import { lookForView } from '../../model/views/isViewGone';
import { EmailConfigsService, type ScheduledView } from './EmailConfigsService';
import {
  EMAIL_SCHEDULE_POPUP_MODES,
  EmailSchedulePopupContainer,
} from './EmailSchedulePopupContainer';
import type { EmailConfig, EmailConfigsResponse } from './emailConfigs';
import { ManageEmailSchedulesPopup } from './ManageEmailSchedulesPopup';
import './texts';

interface ManageEmailSchedulesProps extends ShownInPopup, ScheduledView {
  viewName?: string;
  emailSettings?: ReportEmailSettings;
  /** Called when the popup closes. `isActive` says whether the view has an active schedule. */
  onActiveEmailConfigChange: (isActive: boolean) => void;
  /** Reads the view again, so that the report notices when the view has been deleted. */
  onReadView: () => Promise<unknown>;
  ref?: Ref<{ componentClose(): void }>;
}

/** The email schedules of a view: who receives it, and when. */
export function ManageEmailSchedulesPopupContainer({
  reportId,
  settingsId,
  viewName,
  emailSettings,
  onActiveEmailConfigChange,
  onReadView,
  close,
  ref,
}: ManageEmailSchedulesProps) {
  const view = { reportId, settingsId };
  const [answer, setAnswer] = useState<EmailConfigsResponse>();
  const [reasons, setReasons] = useState<readonly string[]>([]);

  // Without a dependency list, the handle is renewed on each render, so componentClose sees the
  // latest answer.
  useImperativeHandle(ref, () => ({
    componentClose() {
      // Without a loaded answer nothing is reported, so a failed load can't pass for a view
      // without active schedules. One active schedule among three gives true, an empty list false.
      if (answer) onActiveEmailConfigChange(answer.email_configs.some(({ active }) => active));
    },
  }));

  const load = async () => setAnswer(await EmailConfigsService.fetchEmailConfigs(view));
  const showFailure = (error: unknown) => {
    // Not awaited, so the reasons appear without waiting for the view to be read again.
    void lookForView(error, onReadView);
    setReasons(explainFailure(error));
  };
  /** Shows progress while the task runs, and the reasons if it fails. */
  const run = async (task: () => Promise<unknown>) => {
    const stopProgress = Modal.progress({
      id: 'email-schedules-progress',
      title: localize('core.processing'),
    });
    setReasons([]);
    try {
      await task();
    } catch (error) {
      showFailure(error);
    } finally {
      stopProgress();
    }
  };
  // Also serves as the retry. It needs no progress modal, because the popup shows its loading area
  // as long as answer is undefined.
  const loadFirst = async () => {
    setReasons([]);
    await load().catch(showFailure);
  };
  useEffectOnce(() => void loadFirst());

  const openEditor = useEvent((emailConfigId?: number) => {
    const { ADD, EDIT } = EMAIL_SCHEDULE_POPUP_MODES;
    ViewPopupService.showPopup({
      baseId: 'email-schedule-popup',
      componentElement: (
        <EmailSchedulePopupContainer
          {...view}
          viewName={viewName}
          emailSettings={emailSettings}
          emailConfigId={emailConfigId}
          mode={emailConfigId === undefined ? ADD : EDIT}
          configOptions={{ isNeverExpireAllowed: answer?.show_never_expire_option === true }}
          onReadView={onReadView}
          onEmailConfigsUpdate={() => void run(load)}
        />
      ),
    });
  });
  const emailNow = useEvent((id: number) =>
    run(async () => {
      try {
        await EmailConfigsService.emailConfigNow(view, id);
      } catch (error) {
        // A refusal is shown with its own reasons. After another failure the email may already
        // have gone out, so the user is told that, and the error is kept as the cause.
        if (isRefusal(error)) throw error;
        throw new Complaint(localize('reports.emailMayBeSent'), { cause: error });
      }
      Modal.success({ content: localize('reports.reportWasSuccessfullySent') });
    }),
  );
  const deleteNow = async (id: number) => {
    try {
      await EmailConfigsService.deleteEmailConfig(view, id);
    } catch (error) {
      // After a 404 or a lost response, the schedule may be deleted. The current list shows whether it is.
      if (isRefusal(error) && Object(error).status !== 404) throw error;
      // If the schedule is still listed, the original error is shown; if it is gone, the deletion
      // counts as done. Should this read fail, its own error goes to run instead.
      const { email_configs } = await EmailConfigsService.fetchEmailConfigs(view);
      if (email_configs.some((config) => config.id === id)) throw error;
    }
    // Filters the state as it is at the time of the update and keeps the other fields, such as
    // show_never_expire_option.
    setAnswer(
      (old) =>
        old && { ...old, email_configs: old.email_configs.filter((config) => config.id !== id) },
    );
    Modal.success({ content: localize('reports.emailConfigWasSuccessfullyDeleted') });
  };
  const askToDelete = useEvent(({ id, name }: EmailConfig) =>
    Modal.delete({
      id: 'delete_email_config_confirmation',
      title: localize('reports.manageEmailScheduleDeleteQuestion'),
      content: localize('reports.manageEmailScheduleDeleteWarn', [name]),
      onOk: () => void run(() => deleteNow(Number(id))),
    }),
  );

  // onAddConfig drops any argument it is called with, because openEditor would take it for the id
  // of a schedule to edit.
  return (
    <ManageEmailSchedulesPopup
      configs={answer?.email_configs}
      reasons={reasons}
      onReload={loadFirst}
      onAddConfig={() => openEditor()}
      onEditEmailConfig={openEditor}
      onEmailNow={emailNow}
      onDeleteEmailConfig={askToDelete}
      close={() => close?.()}
    />
  );
}
