/*
 * Checks that names of jobs, cost centers, depots and papers follow the `Accept-Language` header
 * in every endpoint that shows them. Nothing resets the data between these tests, so they only
 * read, or save a form without changes.
 */
import { expect, test } from 'vitest';
import { runService, TestBrowser } from './TestBrowser';

runService();

test.each([
  ['en-US', 'Team lead', 'Maintenance', 'Department'],
  ['de-DE', 'Teamleitung', 'Wartung', 'Abteilung'],
  ['fr-FR', 'Responsable d’équipe', 'Maintenance', 'Service'],
])(
  'who reads %s finds jobs and cost centers by one name everywhere',
  async (locale, job, department, tree) => {
    const browser = await TestBrowser.signIn();
    const headers = { 'Accept-Language': locale };
    const { default_job } = await browser.get('/ui/employees/1001', headers);
    expect(default_job.display_name).toBe(job);
    // The search has to find the cost center by its translated name, while its id stays 204 in
    // each language.
    const search = `/ui/lookup/cost-center/search?index=1&q=${encodeURIComponent(department)}`;
    const { cost_centers } = await browser.get(search, headers);
    expect(cost_centers).toMatchObject([{ id: 204, display_name: department }]);
    const top = await browser.get('/ui/lookup/cost-center/tree?index=1', headers);
    expect(top.name).toBe(tree);
    expect(top.children[1].display_name).toBe(department);
    // The filter uses the translated name too, and the report has to return that same name, so
    // that a value picked from a table can be used as a filter. One row is enough to see it.
    const filters = [{ field_name: 'Department', operator: { name: '=' }, values: [department] }];
    for (const report of ['DETAILED_HOURS', 'PEOPLE']) {
      const asked = { fields: ['Department'], filters, page: { number: 0, size: 1 } };
      const path = `/ui/reports/${report}/execution`;
      const { body } = await browser.call('POST', path, asked, headers);
      expect(body.body.rows[0].values).toEqual([department]);
    }
  },
);

test('who reads German finds their depot and papers in it, and saves the depot as it was', async () => {
  const browser = await TestBrowser.signIn();
  const headers = { 'Accept-Language': 'de-DE' };
  const path = '/ui/my-profile/personal';
  // Finds the depot anywhere in the form by searching its JSON. The match ends at the first
  // closing brace, so the depot must not contain nested objects.
  const readDepot = (form: unknown) => JSON.stringify(form).match(/"currentTTOC":(\{.*?\})/)?.[1];
  const german = '{"id":2,"display_name":"Hafen"}';
  expect(readDepot(await browser.get(path, headers))).toBe(german);
  const { body } = await browser.call('PUT', path, {}, headers);
  expect(readDepot(body)).toBe(german);
  // Saving from a German page must keep the depot itself, not its German name, so a reader without
  // the header still gets the English one.
  expect(readDepot(await browser.get(path))).toBe('{"id":2,"display_name":"Harbor"}');
  const { display_name, description, document_type } = await browser.get(
    '/v2/companies/4200/ids/2',
    headers,
  );
  expect([display_name, description, document_type.display_name]).toEqual([
    'Kranschein',
    'Gültig bis März 2028',
    'Zertifikat',
  ]);
});
