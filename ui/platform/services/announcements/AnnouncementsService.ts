import { User } from '@tovu/runtime';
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

/** What the company tells the signed-in user. */
class AnnouncementsServiceClass extends DataService {
  private readonly results = new AnswerCache<AnnouncementsResult>();

  /** Reads once; after that only when a new reading is forced, whatever the other flags say. */
  getAnnouncements(isPopup = false, isForced = false, isEmployeeHome = false) {
    const load = () => this.load(isPopup, isEmployeeHome);
    return isForced ? this.results.ask(CACHE_KEY, load()) : this.results.read(CACHE_KEY, load);
  }

  private async load(is_popup: boolean, is_employee_home: boolean) {
    const answer = await this.read<AnnouncementsAnswer>(
      this.getPath(),
      { is_popup, is_employee_home },
      { 'X-Client-Type': 'VELQ' },
    );
    return AnnouncementsTransformer.announcements(answer);
  }

  /** Those that pop up when the user signs in. */
  async getLoginAnnouncements() {
    const { announcements } = await this.getAnnouncements();
    return AnnouncementsTransformer.getLoginAnnouncements(announcements);
  }

  /** Takes over what a screen has loaded or changed. */
  updateAnnouncements(announcements: ServerAnnouncement[]) {
    const result = {
      ...this.results.get(CACHE_KEY),
      announcements: AnnouncementsTransformer.announcements({ announcements }).announcements,
    };
    this.results.set(CACHE_KEY, result);
    return result;
  }

  /** The announcement doesn't pop up any more. */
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

  /** Counts how often the user has seen each announcement. */
  seeAnnouncements(items: readonly { id: Id; totalTimes: number }[], isClosed = false) {
    const statistics = items.map(({ id, totalTimes }) => ({
      announcement_id: id,
      total_times: totalTimes,
    }));
    return this.put(`${this.getPath()}/statistics?is_close=${isClosed}`, { statistics });
  }

  private getPath() {
    return `/v2/companies/${User.company?.id}/employees/${User.account_id}/announcements`;
  }
}

export const AnnouncementsService = new AnnouncementsServiceClass();
