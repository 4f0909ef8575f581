import { quietService, read, siteService } from './siteService';

export interface WorkDay {
  date: string;
  minutes: number;
  /** Times of day such as "08:05"; absent on a day without work. */
  start: string | null;
  end: string | null;
  break_minutes: number;
  job: string;
  status: 'OPEN' | 'APPROVED';
}

export interface Clock {
  /** A moment in UTC. */
  clocked_in_at: string | null;
}

export interface WorkWeek extends Clock {
  days: WorkDay[];
  target_minutes: number;
}

export interface TimeOff {
  balances: { kind: string; label: string; days_left: number; allowance: number }[];
  requests: TimeOffRequest[];
}

export interface TimeOffRequest {
  id: number;
  kind: string;
  label: string;
  from: string;
  to: string;
  days: number;
  status: 'PENDING' | 'APPROVED';
}

export const loadWeek = () => read<WorkWeek>('/ui/time/week');
export const loadTimesheet = () => read<{ days: WorkDay[] }>('/ui/time/timesheet');
export const loadTimeOff = () => read<TimeOff>('/ui/time/off');

export const saveClock = (clocked_in: boolean) =>
  siteService.put<Clock>('/ui/time/clock', { clocked_in });

export const requestTimeOff = (request: Pick<TimeOffRequest, 'kind' | 'from' | 'to'>) =>
  quietService.post<TimeOff>('/ui/time/off', request);

export const withdrawTimeOff = (id: number) => siteService.delete<TimeOff>(`/ui/time/off/${id}`);
