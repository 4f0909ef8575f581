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

/** Loads the widgets of dashboards, and the employee whom a dashboard is about. */
class DashboardServiceClass extends DataService {
  private readonly configs = new AnswerCache<DashboardConfig>();

  getEmployee(accountId: string | number) {
    return this.get<EmployeeRecord>(`/ui/employees/${encodeURIComponent(accountId)}`);
  }

  /** Loads the configuration of each dashboard only once. */
  getConfig(name: string) {
    return this.configs.read(name, async () => {
      const path = `/ui/bootstrap/dashboards/${encodeURIComponent(name)}`;
      const config = await this.removeAnnouncementWidget(await this.read<DashboardConfig>(path));
      config.widgets.sort((a, b) => a.column - b.column);
      return config;
    });
  }

  /** Removes the announcements widget from a dashboard's configuration if there are no announcements. */
  async removeAnnouncementWidget(config: DashboardConfig) {
    const index = config.widgets.findIndex(({ type }) => type === 'ANNOUNCEMENTS');
    if (index < 0) return config;
    const { announcements } = await AnnouncementsService.getAnnouncements();
    if (!announcements.length) config.widgets.splice(index, 1);
    return config;
  }
}

export const DashboardService = new DashboardServiceClass();
