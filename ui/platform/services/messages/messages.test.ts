/*
 * Checks which addresses `EmailNotificationService` requests, using a fake service in place of the
 * network, and what the helpers for tags and document tables return. Each row of the first test
 * pairs a call with the address it should produce, including the fallback to profile -1 and the
 * choice between profile and event.
 */
import { User } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { fakeService } from '../../core/http/fakeService';
import { EmailNotificationService as Service } from './EmailNotificationService';
import { EmailTagsHelper } from './EmailTagsHelper';

afterEach(() => void vi.restoreAllMocks());

const BODY = { additional_properties: { doc_ids: [] } };
test.each<[() => Promise<unknown>, string]>([
  [
    () => Service.getDefaultTemplate(undefined, 'NEWS'),
    'ui/notifications/profile/-1?event_id=NEWS',
  ],
  [() => Service.getDefaultTemplate(7, 'NEWS'), 'ui/notifications/profile/7?event_id=NEWS'],
  [() => Service.getTags('A&B'), 'v2/companies/42/lookup/notification-tags?event_id=A%26B'],
  [() => Service.getUploadedDocuments('HR', 5), 'v2/companies/42/ids?linked_id=5&type=HR'],
  [() => Service.getUploadedDocuments('HR'), 'v2/companies/42/ids?type=HR'],
  [() => Service.getSendSelectResume([3, 4]), 'ui/recruitment/applicants/resume?applicant_ids=3,4'],
  [
    () => Service.sendSelectedNotification(BODY, 7, 'NEWS'),
    'ui/notifications/trigger?profile_id=7',
  ],
  [
    () => Service.sendSelectedNotification(BODY, undefined, 'NEWS'),
    'ui/notifications/trigger?event_id=NEWS',
  ],
])('%s asks %s', async (ask, address) => {
  // Has to precede the call, because company paths read the user's company id when they are built.
  User.set({ company: { id: 42 } });
  const [first] = [fakeService(() => Response.json({}))];
  await ask();
  expect(first[0]?.url).toBe(`${location.origin}/ta/rest/${address}`);
});

test('tags stand in braces, one after the other', () => {
  const { getTagsWithMessage } = EmailTagsHelper;
  // The comma inside the second tag is removed, so `B, C` becomes `B C`.
  expect(getTagsWithMessage(['A', 'B, C'])).toBe('{A}{B C}');
  expect(getTagsWithMessage(['A'], 'Hello')).toBe('Hello{A}');
});

test('documents are found by name and type, and cut into pages', () => {
  const documents = Array.from({ length: 25 }, (_, id) => ({
    id,
    file_size: 1,
    type: 'GENERAL',
    _links: {},
    display_name: id % 2 ? `Plan ${id}` : `Map ${id}`,
  }));
  const find = (query: string, pageNumber: number) => {
    const { data, pagination } = EmailTagsHelper.getData(documents, query, {
      pageNumber,
      rowsOnPage: 10,
    });
    return [data.map(({ id }) => id), pagination.totalRows];
  };
  // The 12 odd ids match. Page 2 starts at index 10 of these matches, which leaves 21 and 23,
  // while the total still counts all 12.
  expect(find('PLAN', 2)).toEqual([[21, 23], 12]);
  // Matches by type alone, and the last page is cut short at 5 rows.
  expect(find('GENERAL', 3)).toEqual([[20, 21, 22, 23, 24], 25]);
  expect(find('NOTHING', 1)).toEqual([[], 0]);
});
