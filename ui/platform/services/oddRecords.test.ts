/*
 * Checks that one incomplete record doesn't spoil the rest of an answer. The first test passes
 * each sample answer through `emptyEachPart` and requires the converter to accept every variant
 * without throwing. The second lets the fake service mix null rows with intact ones and calls the
 * loading services, which have to leave the null rows out.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fakeService } from '../core/http/fakeService';
import { emptyEachPart } from '../runtime/objects/emptyEachPart';
import { CitiesStatesTransformer } from './address/CitiesStatesTransformer';
import { getAgents, getTimeline } from './aiAgents/AiAgentsService';
import { AnnouncementsTransformer } from './announcements/AnnouncementsTransformer';
import { PayCategoryService, TimeOffService } from './lookups/timeLookups';
import { QuickLinksConverter } from './quickLinks/QuickLinksConverter';
import { ReportHubService } from './reports/ReportHubService';
import { TypeFormatsService } from './reports/TypeFormatsService';
import { ContentChecklistMapper } from './supportPanel/ContentChecklistMapper';
import { HelpLinksMapper } from './supportPanel/HelpLinksMapper';
import { SupportPanelConfigMapper } from './supportPanel/SupportPanelConfigMapper';

afterEach(() => void vi.restoreAllMocks());

/**
 * Combines fields that different converters read, so that one sample can be reused at several
 * levels of the lists.
 */
const record = { id: 1, name: 'Ana', type: 'TEXT', display_name: 'Ana' };

/** Lists of the service with one record each, and the functions that convert them. */
const lists: [string, object, (answer: never) => unknown][] = [
  ['links', [{ ...record, children: [record] }], QuickLinksConverter.transformQuickLinks],
  ['actions', [record], QuickLinksConverter.transformQuickActions],
  [
    'checklists',
    { title: 'A', groups: [{ ...record, items: [{ ...record, link: { url: 'a' } }] }] },
    ContentChecklistMapper.mapToUI,
  ],
  [
    'help on a page',
    {
      topics: [{ ...record, content: { id: 1, _links: { content: 'a' } } }],
      callouts: [record],
      role_optin_data: [{ role: 1 }],
      direct_links: [{ groupType: 'a' }],
    },
    SupportPanelConfigMapper.mapToUI,
  ],
  [
    'results of the help',
    { items: [{ title: ['A'], content: ['B'], metadata: [{ key: 'a', value: ['b'] }] }] },
    HelpLinksMapper.mapToUI,
  ],
  ['cities', { items: [{ ...record, state: record }] }, CitiesStatesTransformer.getCitiesAndStates],
  [
    'announcements',
    { announcements: [{ id: 1, headline: 'A', created_by: {}, countdown: { interval: 'DAY' } }] },
    // A response without the list of announcements counts as no response.
    (answer: { announcements?: never }) =>
      answer.announcements && AnnouncementsTransformer.announcements(answer as never),
  ],
];

test.each(lists)(
  '%s: what is missing of one record takes no other along',
  (_what, answer, read) => {
    // Keeps errors that are logged for odd records out of the test output, until `afterEach`
    // restores the console.
    vi.spyOn(console, 'error').mockReturnValue();
    for (const { path, record: odd } of emptyEachPart(answer)) {
      // Only the absence of an exception is checked, not the result. The path serves as the
      // message, since one test runs through many variants.
      expect(() => read(odd as never), path).not.toThrow();
    }
  },
);

test('a row that is none is left out of lists that are loaded', async () => {
  const report = { label: 'Hours', show_url: '/hours' };
  // Chooses the shape of the answer by address: nested categories, a bare array for the agents,
  // and an object with `items` for everything else.
  fakeService(({ url }) => {
    const rows = [null, record];
    if (url.endsWith('/by-category')) {
      return Response.json({ categories: [null, { label: 'Time', reports: [null, report] }] });
    }
    return Response.json(url.includes('/agents/list') ? rows : { items: rows });
  });
  // Both fields are needed: without either one, `getPayCategories` returns an empty list before it
  // sends a request, and the expected length of 1 would not be reached.
  const account = { accountId: 7, startDate: '2027-03-01' };
  expect(await PayCategoryService.getPayCategories(account)).toHaveLength(1);
  // The record has no `requestable` field, but passes because `isRequestable` defaults to null,
  // which turns that filter off.
  expect(await TimeOffService.getTimeOffs({ accountId: 7 })).toHaveLength(1);
  expect((await TypeFormatsService.loadWithoutCache({})).items).toHaveLength(1);
  const { categories } = await ReportHubService.loadCategories();
  // Covers both levels: a null category would already fail in the destructuring, and a null report
  // would show up in the comparison.
  expect(categories.flatMap(({ reports }) => reports)).toEqual([report]);
  expect(await getAgents()).toHaveLength(1);
  // Even the intact record yields no message here, so this only shows that the null row doesn't
  // make the call fail.
  expect((await getTimeline('/a', 0)).messages).toEqual([]);
});
