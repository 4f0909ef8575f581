/*
 * Opens the editor for one email schedule of a view, with either a proposed configuration or a
 * stored one. Loading fetches the configuration and the user's row limit together, and limitRows
 * combines them into what the editor receives. Until that data is there, LoadingPopup takes the
 * editor's place. Saving first notes that something may have been written, then adds or updates
 * the schedule, and passes a failure on to the editor.
 */
import { localize } from '@tovu/i18n';
import { useCallback, useState } from 'react';
import type { EditedPopupProps } from '../../../components/popups/useEditedPopup';
import { useAsync } from '../../../core/react/hooks/useAsync';
import { createOnce } from '../../../services/createOnce';
import type { ReportEmailSettings } from '../../../services/reports/reportViewRecords';
import { lookForView } from '../../model/views/isViewGone';
import { LoadingPopup } from '../LoadingPopup';
import { useUpdateAfterClose } from '../useUpdateAfterClose';
import {
  EmailConfigsService,
  getEmailScheduleMaxRowLimit,
  type ScheduledView,
} from './EmailConfigsService';
import { EmailSchedulePopup } from './EmailSchedulePopup';
import { DEFAULT_EMAIL_SCHEDULE_ROW_LIMIT, type EditableEmailConfig } from './emailConfigs';
import {
  proposeEmailConfig,
  toEditorEmailConfig,
  toWireEmailConfig,
} from './emailConfigTransforms';
import './texts';

export const EMAIL_SCHEDULE_POPUP_MODES = { ADD: 'add', EDIT: 'edit' } as const;

export interface EmailSchedulePopupProps extends EditedPopupProps, ScheduledView {
  /** The initial name of a new schedule. */
  viewName?: string;
  emailSettings?: ReportEmailSettings;
  mode: (typeof EMAIL_SCHEDULE_POPUP_MODES)[keyof typeof EMAIL_SCHEDULE_POPUP_MODES];
  /** The id of the email schedule to edit. Missing for a new schedule. */
  emailConfigId?: number;
  configOptions: { isNeverExpireAllowed: boolean };
  /** Reads the view again, so that the report notices when the view has been deleted. */
  onReadView?: () => Promise<unknown>;
  /** Called when the popup closes, if a schedule may have been saved. */
  onEmailConfigsUpdate: () => void;
}

/** Makes an email schedule of a view, or changes one. */
export function EmailSchedulePopupContainer({
  reportId,
  settingsId,
  viewName,
  emailConfigId,
  onReadView,
  onEmailConfigsUpdate,
  ...props
}: EmailSchedulePopupProps) {
  const formatTypes = props.emailSettings?.format_types;
  // The initializer runs for the first render only, so the same creator serves every save of this
  // popup. It is made only without emailConfigId, and store takes its absence as the edit case.
  const [create] = useState(() =>
    emailConfigId === undefined
      ? createOnce(async () => {
          const view = { reportId, settingsId };
          const { email_configs } = await EmailConfigsService.fetchEmailConfigs(view);
          return email_configs.flatMap(({ id, name }) => (id === undefined ? [] : [{ id, name }]));
        })
      : undefined,
  );
  const load = useCallback(async () => {
    const view = { reportId, settingsId };
    // Both requests start at once. A failed configuration fails the whole load, but a failed limit
    // ends as undefined, so the editor still opens. A limit of 0 is replaced by the default.
    const [config, screenLimit] = await Promise.all([
      emailConfigId === undefined
        ? proposeEmailConfig(viewName, formatTypes)
        : EmailConfigsService.getEmailConfig(view, emailConfigId).then(toEditorEmailConfig),
      getEmailScheduleMaxRowLimit().then(
        (limit) => limit || DEFAULT_EMAIL_SCHEDULE_ROW_LIMIT,
        (error) => {
          console.error(error);
          return undefined;
        },
      ),
    ]);
    return limitRows(config, screenLimit);
  }, [reportId, settingsId, viewName, emailConfigId, formatTypes]);
  const loading = useAsync(load);

  const markWritten = useUpdateAfterClose(onEmailConfigsUpdate);
  const save = async (config: EditableEmailConfig) => {
    // Comes before the request, because a save that fails here may still have reached the server,
    // and the owner must then update after closing.
    markWritten();
    try {
      await store(config);
    } catch (error) {
      if (onReadView) void lookForView(error, onReadView);
      throw error;
    }
  };
  const store = async (config: EditableEmailConfig) => {
    const view = { reportId, settingsId };
    const record = toWireEmailConfig(config);
    // Saving a new schedule can turn into an update: when the callback gets an id, the record is
    // written under that id instead of being added again.
    if (create) {
      await create(record.name, (id) =>
        id === undefined
          ? EmailConfigsService.addEmailConfig(view, record)
          : EmailConfigsService.updateEmailConfig(view, { ...record, id: Number(id) }),
      );
    } else await EmailConfigsService.updateEmailConfig(view, record);
  };
  if (loading.data) return <EmailSchedulePopup {...props} {...loading.data} onSave={save} />;
  return (
    <LoadingPopup
      title={localize('reports.emailSchedule')}
      width="wide"
      failureTitle={localize('reports.emailScheduleNotLoaded')}
      loading={loading}
      close={props.close}
    />
  );
}

/**
 * Lowers the schedule's row limit to that of the user, which may have been higher earlier. If the user's
 * limit isn't known, the schedule stays unchanged.
 */
function limitRows(config: EditableEmailConfig, limit?: number) {
  const rows = config.rows_max_limit ?? 0;
  if (!limit) {
    // Without a known limit, the ceiling is never below the stored value: a schedule with twice
    // the default keeps its number and still fits.
    const maxRowLimit = Math.max(DEFAULT_EMAIL_SCHEDULE_ROW_LIMIT, rows);
    return { opened: config, maxRowLimit, isLimitLowered: false };
  }
  const isLimitLowered = rows > limit;
  // With 5000 rows and a limit of 2000, a copy with 2000 is opened and isLimitLowered is true.
  // With 1000 rows, config itself is passed on.
  const opened = isLimitLowered ? { ...config, rows_max_limit: limit } : config;
  return { opened, maxRowLimit: limit, isLimitLowered };
}
