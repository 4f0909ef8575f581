export { AiAgentCalendar as Display } from './AiAgentCalendar';
