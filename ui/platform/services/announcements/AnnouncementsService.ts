import { User } from '@tovu/runtime';
import type { Query, RequestOptions } from '../../core/http/requestTypes';
import { AnswerCache } from '../AnswerCache';
import { DataService } from '../DataService';
import {
  type AnnouncementsAnswer,
  type AnnouncementsResult,
  AnnouncementsTransformer,
  type ServerAnnouncement,
} from './AnnouncementsTransformer';

type Id = string | number;

const CACHE_KEY = 'announcements';

/** The company's announcements for the signed-in user. */
class AnnouncementsServiceClass extends DataService {
  private readonly results = new AnswerCache<AnnouncementsResult>();

  /** Loads the announcements. Without `isForced`, later calls return the same ones for any arguments. */
  getAnnouncements(isPopup = false, isForced = false, isEmployeeHome = false) {
    const load = () => this.load({ is_popup: isPopup, is_employee_home: isEmployeeHome });
    return isForced ? this.results.ask(CACHE_KEY, load()) : this.results.read(CACHE_KEY, load);
  }

  private async load(query: Query, options?: RequestOptions) {
    const headers = { 'X-Client-Type': 'VELQ' };
    const answer = await this.read<AnnouncementsAnswer>(this.getPath(), query, headers, options);
    return AnnouncementsTransformer.announcements(answer);
  }

  /** The announcements that pop up after signing in. They load in the background, without error messages. */
  async getLoginAnnouncements() {
    const { announcements } = await this.results.read(CACHE_KEY, () =>
      this.load({ is_popup: false, is_employee_home: false }, { isBackground: true }),
    );
    return AnnouncementsTransformer.getLoginAnnouncements(announcements);
  }

  /** Caches announcements that a screen has loaded or changed. */
  updateAnnouncements(announcements: ServerAnnouncement[]) {
    const result = {
      ...this.results.get(CACHE_KEY),
      announcements: AnnouncementsTransformer.announcements({ announcements }).announcements,
    };
    this.results.set(CACHE_KEY, result);
    return result;
  }

  /** Makes the service stop showing the announcement in a popup. */
  async disableAnnouncement(id: Id) {
    const answer = await this.delete<{ success?: boolean } | null>(
      `${this.getPath()}/${encodeURIComponent(id)}/popup`,
    );
    if (answer?.success) return;
    throw Object.assign(new Error(`The announcement ${id} still pops up.`), { answer });
  }

  /** Marks an announcement as read on this page; false when there is none with that id. */
  checkAnnouncement(id: Id) {
    const item = this.results.get(CACHE_KEY)?.announcements.find((other) => other.id === id);
    if (item) item.checked = true;
    return Boolean(item);
  }

  /** Reports how often the user has seen each announcement. Errors aren't shown. */
  seeAnnouncements(items: readonly { id: Id; totalTimes: number }[], isClosed = false) {
    const statistics = items.map(({ id, totalTimes }) => ({
      announcement_id: id,
      total_times: totalTimes,
    }));
    const path = `${this.getPath()}/statistics?is_close=${isClosed}`;
    return this.put(path, { statistics }, undefined, { isBackground: true });
  }

  private getPath() {
    return `/v2/companies/${User.company?.id}/employees/${User.account_id}/announcements`;
  }
}

export const AnnouncementsService = new AnnouncementsServiceClass();
