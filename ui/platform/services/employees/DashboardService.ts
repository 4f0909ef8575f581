import { AnswerCache } from '../AnswerCache';
import { AnnouncementsService } from '../announcements/AnnouncementsService';
import { DataService } from '../DataService';
import type { EmployeeRecord } from './EmployeesService';

interface Widget {
  type: string;
  column: number;
  [field: string]: unknown;
}

export interface DashboardConfig {
  widgets: Widget[];
  [field: string]: unknown;
}

/** What a dashboard shows, and about whom. */
class DashboardServiceClass extends DataService {
  private readonly configs = new AnswerCache<DashboardConfig>();

  getEmployee(accountId: string | number) {
    return this.get<EmployeeRecord>(`/ui/employees/${encodeURIComponent(accountId)}`);
  }

  /** Each dashboard is read once. */
  getConfig(name: string) {
    return this.configs.read(name, async () => {
      const path = `/ui/bootstrap/dashboards/${encodeURIComponent(name)}`;
      const config = await this.removeAnnouncementWidget(await this.read<DashboardConfig>(path));
      config.widgets.sort((a, b) => a.column - b.column);
      return config;
    });
  }

  /** Takes the widget out of the record, unless it has something to show. */
  async removeAnnouncementWidget(config: DashboardConfig) {
    const index = config.widgets.findIndex(({ type }) => type === 'ANNOUNCEMENTS');
    if (index < 0) return config;
    const { announcements } = await AnnouncementsService.getAnnouncements();
    if (!announcements.length) config.widgets.splice(index, 1);
    return config;
  }
}

export const DashboardService = new DashboardServiceClass();
