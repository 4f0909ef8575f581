/*
 * Shows the calendar reply with sample data, once with a full response and once with an unusable
 * one.
 */
import { AiAgentCalendar } from './calendar/AiAgentCalendar';
import { ExampleReply } from './exampleReply';

/**
 * Two events share 3 August, only one of them with times and a description. The marked 15 August
 * lies outside the range from 2 to 6 August.
 */
export const DaysOff = () => (
  <ExampleReply
    Display={AiAgentCalendar}
    text={{
      type: 'calendar',
      response: {
        calendar_name: 'Who is off in August',
        events: [
          { id: 1, date: '2027-08-03', title: 'Zoë Brüning', type: 'vacation' },
          {
            date: '2027-08-03',
            title: 'Bram Ødegård',
            type: 'doctor',
            description: 'Back before noon',
            start_time: '08:00',
            end_time: '11:30',
          },
          { date: '2027-08-04', title: 'Zoë Brüning', type: 'vacation' },
        ],
        config: {
          initial_date: '2027-08-03',
          min_date: '2027-08-02',
          max_date: '2027-08-06',
          marked_dates: ['2027-08-15'],
        },
      },
    }}
  />
);

/**
 * Here `events` is a record instead of a list, and the name and config are missing.
 */
export const WrongData = () => (
  <ExampleReply Display={AiAgentCalendar} text={{ type: 'calendar', response: { events: {} } }} />
);
