import { readRecords } from '../../../core/collections/readRecords';
import { DataService, EXPLAINED_IN_PLACE } from '../../../services/DataService';
import { ScreenMetadataService } from '../../../services/screenMetadata/ScreenMetadataService';
import type { EmailConfig, EmailConfigsResponse } from './emailConfigs';

/** The view to which the email schedules belong. */
export interface ScheduledView {
  reportId: string;
  settingsId: number;
}

const getPath = ({ reportId, settingsId }: ScheduledView) =>
  `/ui/reports/${encodeURIComponent(reportId)}/settings/${settingsId}/email-configs`;

const JSON_TYPE = { 'Content-Type': 'application/json' };

/** Fields that the service stores unchanged, to check whether a schedule was saved. */
const COMPARED = ['name', 'description', 'title', 'active'] as const;
const toText = (value: unknown) => String(value ?? '').trim();

/** The email schedules of views. Callers show the reasons when a request fails. */
class EmailConfigsServiceClass extends DataService {
  async fetchEmailConfigs(view: ScheduledView): Promise<EmailConfigsResponse> {
    const path = getPath(view);
    const answer = await this.read<Partial<EmailConfigsResponse>>(
      path,
      undefined,
      undefined,
      EXPLAINED_IN_PLACE,
    );
    const { email_configs } = answer;
    if (!email_configs) throw new Error('The service has answered without the schedules.');
    return { ...answer, email_configs: readRecords(email_configs) };
  }

  getEmailConfig(view: ScheduledView, id: number) {
    const path = `${getPath(view)}/${id}`;
    return this.read<EmailConfig>(path, undefined, undefined, EXPLAINED_IN_PLACE);
  }

  async addEmailConfig(view: ScheduledView, config: EmailConfig) {
    const options = { ...EXPLAINED_IN_PLACE, fullResponse: false };
    const added = await this.post<EmailConfig | null>(getPath(view), config, undefined, options);
    // Without a record in the response, it is uncertain whether the schedule is stored.
    if (added?.id === undefined) throw new Error('The service has answered without the schedule.');
    return added;
  }

  async updateEmailConfig(view: ScheduledView, config: EmailConfig) {
    const options = { ...EXPLAINED_IN_PLACE, fullResponse: false };
    const path = `${getPath(view)}/${config.id}`;
    const changed = await this.put<EmailConfig | null>(path, config, undefined, options);
    if (changed?.id !== undefined) return changed;
    // An empty response may not come from the service itself, so check whether the changes are stored.
    const stored = await this.getEmailConfig(view, Number(config.id));
    const isSaved = COMPARED.every((name) => toText(stored[name]) === toText(config[name]));
    if (!isSaved) throw new Error('The schedule is as it was.');
    return stored;
  }

  deleteEmailConfig(view: ScheduledView, id: number) {
    return this.delete(`${getPath(view)}/${id}`, undefined, JSON_TYPE, EXPLAINED_IN_PLACE);
  }

  /** Sends the view by e-mail at once, whatever the schedule says. */
  emailConfigNow(view: ScheduledView, id: number) {
    return this.post(`${getPath(view)}/emailed`, { config_id: id }, undefined, EXPLAINED_IN_PLACE);
  }
}

export const EmailConfigsService = new EmailConfigsServiceClass();

/** The highest number of rows that the user may send, or `undefined` if there is no limit. */
export async function getEmailScheduleMaxRowLimit() {
  const screen = await ScreenMetadataService.load(
    'tovu.program.reports.email.UiScreen_ReportEmailConfiguration',
    undefined,
    EXPLAINED_IN_PLACE,
  );
  return screen.get('max_rows').getProperty<number | undefined>('limit');
}
