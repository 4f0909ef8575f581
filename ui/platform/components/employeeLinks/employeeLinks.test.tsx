/*
 * Tests in a browser how an employee's name, picture and quick links are shown and where they
 * lead, in the single-page app and in the classic host. Navigation is replaced by spies, so clicks
 * are recorded and the test page stays in place. `Config.isBlendedUX` selects the host for all
 * components at once, so a test that needs the classic host sets it before rendering, and the
 * cleanup resets it. The last tests cover stepping through people and the levels of headings.
 */
import { Config } from '@tovu/runtime';
import { type ComponentProps, useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { classicHost } from '../../core/navigation/classicHost';
import { SystemBrowser } from '../../core/navigation/SystemBrowser';
import { ClassicNavigator, SpaNavigator } from '../../core/navigators/navigators';
import { EmployeeLinks } from './EmployeeLinks';
import { QuickLinksPopupProfileLinks } from './quickLinks/QuickLinksPopupProfileLinks';
import { UserBriefInfo } from './UserBriefInfo';
import { UserContext } from './userContext/UserContext';

// Runs after failed tests too, so neither a spy nor the classic mode reaches the next test.
afterEach(() => {
  vi.restoreAllMocks();
  Config.set({ isBlendedUX: undefined });
});

const IOANA = { accountId: 5, fullName: 'Ioana', isShowQuickLinks: false };

// Rows give a name, the props added to `IOANA` and the whole expected text. Paths alone add
// nothing: without `defaultCCsToDisp`, the text stays `Ioana`.
test.each<[string, Partial<ComponentProps<typeof EmployeeLinks>>, string]>([
  ['only a name', {}, 'Ioana'],
  ['both numbers', { ein: 'DE', employeeId: 'HV-5' }, 'Ioana(DE) (HV-5)'],
  ['cost centers', { defaultCCsToDisp: 'Pune', defaultCCFullPaths: null }, 'Ioana (Pune)'],
  [
    'paths without cost centers',
    { defaultCCFullPaths: [{ rootLabel: 'a', fullPath: 'b' }] },
    'Ioana',
  ],
  [
    'a line without rights',
    { children: <EmployeeLinks.Link label="Job" linkName="Buyer" to="job" canRedirect={false} /> },
    'IoanaJob: Buyer',
  ],
])('a person who may not be opened, with %s', async (_name, props, text) => {
  const { container } = await render(<EmployeeLinks {...IOANA} {...props} />);
  // `textContent` joins neighbouring elements without a space, hence `IoanaJob: Buyer`.
  expect(container.textContent).toBe(text);
  expect(container.querySelector('a, button')).toBeNull();
});

test('the paths of cost centers are told by an icon', async () => {
  const defaultCCFullPaths = [{ rootLabel: 'Locations', fullPath: 'Asia / Pune' }];
  await render(
    <EmployeeLinks {...IOANA} defaultCCsToDisp="Pune" defaultCCFullPaths={defaultCCFullPaths} />,
  );
  await page.getByRole('button', { name: 'information' }).click();
  await expect.element(page.getByText('Asia / Pune')).toBeVisible();
});

// The applicant's page takes other parameters than the profile: `AccountId` instead of
// `accountId`, and `MobileView` too. The `toEqual` at the end fails on a wrong case or an extra
// key.
test.each([
  [false, 'profile?id=5', 'UiControl_AccountInfo', { accountId: 5 }],
  [true, 'applicantEdit?id=5', 'UiControl_EditApplicant', { AccountId: 5, MobileView: true }],
])('the name leads to the page of the person, applicant: %s', async (...expected) => {
  const [isApplicantView, route, control, params] = expected;
  const navigate = vi.spyOn(SpaNavigator, 'navigate').mockReturnValue();
  const screen = await render(
    <EmployeeLinks {...IOANA} canViewProfile isApplicantView={isApplicantView} />,
  );
  await screen.getByRole('link', { name: 'Ioana, profile' }).click();
  // The `?` is escaped, since a regular expression would read it as a quantifier: `profile?id=5`
  // becomes `/profile\?id=5$`, which must match the end of the address.
  expect(navigate.mock.calls[0]?.[0].spaUrl).toMatch(new RegExp(`/${route.replace('?', '\\?')}$`));

  Config.set({ isBlendedUX: true });
  const getLink = vi.spyOn(classicHost, 'getUiControlLink').mockReturnValue('/ta/Person.jsp');
  // The new key makes React mount a new component instead of updating the old one, so that no
  // state from the single-page mode is left.
  await screen.rerender(
    <EmployeeLinks key="2" {...IOANA} canViewProfile isApplicantView={isApplicantView} />,
  );
  await expect.element(screen.getByRole('link')).toHaveAttribute('href', '/ta/Person.jsp');
  expect(getLink.mock.calls[0]?.[0]).toEqual({ impl: expect.stringContaining(control), params });
});

// Covers the precedence in the classic host: a script wins over an address, and an address wins
// over a link built from the route. The first three links all have `spaHref`, so only the other
// props decide between them.
test('in the classic host, links go where it says', async () => {
  Config.set({ isBlendedUX: true });
  const run = vi.spyOn(classicHost, 'runClassicJS').mockReturnValue(undefined);
  const navigate = vi.spyOn(ClassicNavigator, 'navigate').mockReturnValue();
  const blend = vi.spyOn(classicHost, 'getBlendedLink').mockReturnValue('/ta/Blended.jsp');
  const { container } = await render(
    <QuickLinksPopupProfileLinks
      profileLinks={[
        { label: 'Script', spaHref: 'pay', classicOnClick: 'openPay()' },
        { label: 'Address', spaHref: 'pay', classicHref: '/ta/Pay.jsp' },
        { label: 'Route', spaHref: 'pay?year=2027', type: 'PAY', pageTitle: 'Pay' },
        { label: 'Nothing', spaHref: '' },
      ]}
    />,
  );
  for (const link of container.querySelectorAll('a')) link.click();
  expect(run.mock.calls).toEqual([['openPay()']]);
  expect(navigate.mock.calls.map(([{ classicUrl }]) => classicUrl)).toEqual([
    '/ta/Pay.jsp',
    '/ta/Blended.jsp',
  ]);
  expect(blend.mock.calls).toEqual([
    [{ targetUrl: 'pay', params: { year: '2027' }, screenId: 'PAY', pageTitle: 'Pay' }],
  ]);
  expect(container).toHaveTextContent('Nothing');
});

test.each([
  ['a page', 'people/5', false, ['route people/5']],
  ['another site', 'https://example.com/5', false, ['open https://example.com/5']],
  ['no page', null, false, []],
  ['a page, in a disabled row', 'people/5', true, []],
])(
  'the picture and the name of a brief info lead to %s',
  async (_name, to, isDisabled, expected) => {
    const led: string[] = [];
    vi.spyOn(SpaNavigator, 'navigate').mockImplementation(
      ({ spaUrl }) => void led.push(`route ${spaUrl}`),
    );
    vi.spyOn(SystemBrowser, 'open').mockImplementation(async (address) => {
      led.push(`open ${address}`);
      return true as never;
    });
    const link = { text: 'Ioana', to };
    // Tables pass `undefined` if their column sets no size for the picture.
    const person = { link, isDisabled, picture: { size: undefined } };
    const { container } = await render(<UserBriefInfo accountId={5} {...person} />);
    expect(container.querySelector('.c-user-picture')).toHaveClass('m-medium');
    // The picture comes first in the document. Without a usable address there are no `a` elements:
    // `picture` is undefined, the click is skipped and `names` is empty.
    const [picture, ...names] = container.querySelectorAll('a');
    picture?.click();
    expect(led).toEqual(expected);
    expect(names.map(({ textContent }) => textContent)).toEqual(expected.length ? ['Ioana'] : []);
    const button = page.getByRole('button', { name: 'Employee quick links and actions Ioana' });
    expect(button.element()).toHaveProperty('disabled', isDisabled);
  },
);

test('each step through people fades their data in, for half a second', async () => {
  // Keeps the number itself, since the carousel only reports the step: `onNextObject` raises it
  // from 1 to 2, and the carousel gets it back as `currentObjectNumber`.
  const Card = () => {
    const [number, setNumber] = useState(1);
    return (
      <UserContext>
        <UserContext.Carousel
          objectsAmount={3}
          currentObjectNumber={number}
          hasNextObject
          onNextObject={() => setNumber(number + 1)}
        />
        <UserContext.Info>Person {number}</UserContext.Info>
        <UserContext.RichTextInfo>
          Dropped
          <UserContext.RichTextInfo.Text text="Kept" />
        </UserContext.RichTextInfo>
      </UserContext>
    );
  };
  const screen = await render(<Card />);
  await screen.getByRole('button', { name: 'next' }).click();
  const info = screen.getByText('Person 2');
  await expect.element(info).toHaveClass('m-fade-in');
  // `expect.element` retries until the class is gone, so the test needs no timer of its own.
  await expect.element(info).not.toHaveClass('m-fade-in');
  // Bare text inside `RichTextInfo` is left out, while its `Text` part is shown.
  expect(screen.container).toHaveTextContent('Kept');
  expect(screen.container).not.toHaveTextContent('Dropped');
});

test.each([
  ['3', 'heading'],
  [7, null],
])('a heading of level %s', async (level, role) => {
  const screen = await render(<UserContext.Heading text="Ioana" level={level} />);
  // Both rows ask for level 3: the text `'3'` counts like a number and gives one heading, while 7
  // gives none, yet the name is shown in both cases.
  expect(screen.getByRole('heading', { level: 3 }).all()).toHaveLength(role ? 1 : 0);
  expect(screen.container).toHaveTextContent('Ioana');
});
