export { AiAgentCalendar as Display } from './AiAgentCalendar';
export { findCalendarGap as findGap } from './readCalendar';
