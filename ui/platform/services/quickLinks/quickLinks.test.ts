/*
 * Runs the real service and converter against faked responses, and checks both the converted
 * records and the addresses requested. The cases cover an employee's combined data, an action
 * without a type, the three other sources of links, and a failed request. Spies on `console` and
 * `messagePort` show whether an error was logged or reported to the user.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fakeService } from '../../core/http/fakeService';
import { messagePort } from '../../core/http/messagePort';
import { QuickLinksService } from './QuickLinksService';

// Without this, the calls counted by a spy in one test could affect the next one.
afterEach(() => void vi.restoreAllMocks());

/**
 * Three shapes of link: a single one, a group with one child, and a group with an empty list. An
 * empty array is truthy, so the last one still becomes a group with `isExpanded` and `children`.
 */
const LINKS = {
  quick_links: [
    {
      display_name: 'Ioana',
      page_title: 'Profile',
      type: 'EMPLOYEE_PROFILE',
      spa_href: '/people/profile?id=5',
      href: '/ta/Profile.jsp',
      onclick: 'open(5)',
    },
    { display_name: 'File', children: [{ display_name: 'Pay', spa_href: '/pay' }] },
    { display_name: 'Empty', children: [] },
  ],
  quick_actions: [{ type: 'LOGIN_AS_EMPLOYEE', weight: 3 }],
};

test('an employee’s links, actions and account become the client’s records', async () => {
  const requests = fakeService(({ url }) =>
    Response.json(
      url.endsWith('quick-links')
        ? LINKS
        : { account_id: 5, _links: { photo_href: 'p', self: 's' } },
    ),
  );
  // `toEqual` ignores properties that are undefined, so fields such as `abbr` needn't be listed
  // here. `_links` keeps `photo_href` beside `photoHref`, because the converter spreads the
  // original links before it adds the new name.
  expect(await QuickLinksService.getAccountQuickLinks('a/5')).toEqual({
    quickLinks: [
      {
        label: 'Ioana',
        pageTitle: 'Profile',
        type: 'EMPLOYEE_PROFILE',
        spaHref: 'people/profile?id=5',
        classicHref: '/ta/Profile.jsp',
        classicOnClick: 'open(5)',
      },
      {
        label: 'File',
        spaHref: '',
        isExpanded: false,
        children: [{ label: 'Pay', spaHref: 'pay' }],
      },
      { label: 'Empty', spaHref: '', isExpanded: false, children: [] },
    ],
    quickActions: [{ type: 'login-as-employee', weight: 3 }],
    quickOrvantisActions: [],
    account: {
      accountId: 5,
      ein: {},
      defaultJob: {},
      _links: { photo_href: 'p', photoHref: 'p', self: 's' },
    },
  });
  // The links are requested first, in the order of the array given to `Promise.all`.
  expect(requests.map(({ url }) => url.split('/ta/rest/ui')[1])).toEqual([
    '/employees/a%2F5/quick-links',
    '/employees/a%2F5',
  ]);
});

test('an action that names no type is left out, and told to who looks after the client', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const known = { type: 'SEND_EMAIL' };
  const unknown = { display_name: 'Nameless' };
  // The same body answers both requests: the converter reads the actions from one copy and
  // `account_id` from the other.
  fakeService(() => Response.json({ quick_actions: [unknown, known], account_id: 5 }));
  const { quickActions } = await QuickLinksService.getAccountQuickLinks(5);
  expect(quickActions).toEqual([{ type: 'send-email' }]);
  expect(error).toHaveBeenCalledWith(expect.any(String), unknown);
});

test('companies and their pay have links of their own', async () => {
  const link = { display_name: 'Hours', spa_href: '/team/hours' };
  // One body holds all three field names, so each method has to pick its own.
  const requests = fakeService(() =>
    Response.json({
      quick_links: [link],
      company_quick_links: [link],
      payroll_quick_links: [link],
    }),
  );
  const quickLinks = [{ label: 'Hours', spaHref: 'team/hours' }];
  expect(await QuickLinksService.getCompanyQuickLinks(1)).toEqual({ quickLinks });
  expect(await QuickLinksService.getPayrollQuickLinks(2)).toEqual({ quickLinks });
  expect(await QuickLinksService.getPayStatementQuickLinks(3)).toEqual({ quickLinks });
  expect(requests.map(({ url }) => url.split('/ta/rest/ui')[1])).toEqual([
    '/companies/1/company-quick-links',
    '/pay/payroll-quick-links?payroll_id=2',
    '/pay-statements/3/quick-links',
  ]);
});

test('who asks for all at once tells of a failure, and no dialog does', async () => {
  const error = vi.spyOn(messagePort, 'error');
  // Only the request for the account fails. The links arrive, but the combined call must still
  // reject.
  fakeService(({ url }) =>
    url.endsWith('quick-links')
      ? Response.json(LINKS)
      : Response.json({ errors: [{ message: 'No' }] }, { status: 400 }),
  );
  const failure = { errors: [{ message: 'No' }] };
  await expect(QuickLinksService.getAccountQuickLinks(5)).rejects.toMatchObject(failure);
  expect(error).not.toHaveBeenCalled();
  // Without the quiet options, the same failure is reported. The spy counts from its creation, so
  // a single call also confirms that the combined request above added none.
  await expect(QuickLinksService.getAccount(5)).rejects.toBeTruthy();
  expect(error).toHaveBeenCalledOnce();
});
