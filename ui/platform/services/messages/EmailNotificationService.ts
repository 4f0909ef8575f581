import { User } from '@tovu/runtime';
import type { RequestOptions } from '../../core/http/requestTypes';
import { DataService, EXPLAINED_IN_PLACE } from '../DataService';
import { DocumentTypesService } from '../documents/DocumentTypesService';
import type { UploadedDocuments } from '../documents/uploadedFiles';
import { encodeQuery } from '../encodeQuery';
import type {
  ListAnswer,
  NotificationTemplate,
  NotificationTriggerAnswer,
  NotificationTriggerRequest,
  Resumes,
  TagRecord,
  TemplateConfig,
  TemplateOption,
} from './messageRecords';

type Id = string | number;

/** A refused message opens a dialog. Without a response, callers say that it may have been sent. */
const TOLD_BY_SENDER: RequestOptions = { canShowOfflineModal: false };

/** Sends messages for the user, and loads their templates and the placeholders for their texts. */
class EmailNotificationServiceClass extends DataService {
  /** Loads the documents of a type, either all of them or those that belong to `linkedId`. */
  getUploadedDocuments(type: string, linkedId?: Id) {
    return this.find<UploadedDocuments>(getCompanyPath('ids'), { linked_id: linkedId, type });
  }

  getDocTypes() {
    return DocumentTypesService.getDocumentTypesAndPolicy();
  }

  getTemplateConfig() {
    return this.find<TemplateConfig>('/ui/recruitment/applicants/email/config');
  }

  /** Loads the template of a notification profile. Without an id, loads the default one for the event. */
  getDefaultTemplate(profileId: Id | undefined, eventId: Id) {
    const path = `/ui/notifications/profile/${encodeURIComponent(profileId || -1)}`;
    return this.find<NotificationTemplate>(path, { event_id: eventId });
  }

  getTemplates(eventId: Id) {
    const path = getCompanyPath('lookup/notification/profiles');
    return this.find<ListAnswer<TemplateOption>>(path, { event_id: eventId });
  }

  getTags(eventId: Id) {
    const path = getCompanyPath('lookup/notification-tags');
    return this.find<ListAnswer<TagRecord>>(path, { event_id: eventId });
  }

  sendSelectedNotification(body: NotificationTriggerRequest, profileId?: Id, eventId?: Id) {
    const query = encodeQuery(profileId ? { profile_id: profileId } : { event_id: eventId });
    const path = `/ui/notifications/trigger${this.composeQuery(query)}`;
    return this.post<NotificationTriggerAnswer | null>(path, body, undefined, TOLD_BY_SENDER);
  }

  getSendSelectResume(applicantIds: readonly Id[]) {
    const ids = applicantIds.map(encodeURIComponent).join(',');
    return this.find<Resumes>(`/ui/recruitment/applicants/resume?applicant_ids=${ids}`);
  }

  sendSelected(body: NotificationTriggerRequest) {
    const path = '/ui/recruitment/applicants/notifications/send-selected';
    return this.post<null>(path, body, undefined, TOLD_BY_SENDER);
  }

  private find<Answer>(path: string, query?: Record<string, unknown>) {
    return this.read<Answer>(path, query && encodeQuery(query), undefined, EXPLAINED_IN_PLACE);
  }
}

const getCompanyPath = (list: string) => `/v2/companies/${User.company?.id}/${list}`;

export const EmailNotificationService = new EmailNotificationServiceClass();
