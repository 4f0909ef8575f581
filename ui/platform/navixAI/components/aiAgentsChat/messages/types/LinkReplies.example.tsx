/*
 * Shows replies that consist of links, one kind to pages and one to reports. Each passes a literal
 * reply and its display to `ExampleReply`, without state or a chat around it.
 */
import { ExampleReply } from './exampleReply';
import { NavigationLinks } from './navigationLinks/NavigationLinks';
import { ReportLinks } from './reportLinks/ReportLinks';

export const Pages = () => (
  <ExampleReply
    Display={NavigationLinks}
    text={{
      type: 'navigation_links',
      response: {
        links: [
          { url: '#time/timesheet', label: 'Timesheet', matchType: 'exact' },
          { url: '#time/off', label: 'Time off, balances and requests', matchType: 'similar' },
        ],
      },
    }}
  />
);

/**
 * The first report has a relative URL and a description, the second an absolute URL and no
 * description, so both forms of each are covered.
 */
export const Reports = () => (
  <ExampleReply
    Display={ReportLinks}
    text={{
      type: 'report_links',
      response: {
        list: [
          {
            id: 12,
            name: 'Overtime by department',
            url: 'reports/12',
            description: 'Hours above plan, by week and department, with what they cost.',
          },
          { id: 13, name: 'Time off balances', url: 'https://example.com/reports/13' },
        ],
      },
    }}
  />
);

/**
 * Here `list` is null rather than an empty list, so the display can't just loop over it.
 */
export const NoReports = () => (
  <ExampleReply Display={ReportLinks} text={{ type: 'report_links', response: { list: null } }} />
);
