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
    const search = `/ui/lookup/cost-center/search?index=1&q=${encodeURIComponent(department)}`;
    const { cost_centers } = await browser.get(search, headers);
    expect(cost_centers).toMatchObject([{ id: 204, display_name: department }]);
    const top = await browser.get('/ui/lookup/cost-center/tree?index=1', headers);
    expect(top.name).toBe(tree);
    expect(top.children[1].display_name).toBe(department);
    const filters = [{ field_name: 'Department', operator: { name: '=' }, values: [department] }];
    for (const report of ['DETAILED_HOURS', 'PEOPLE']) {
      const asked = { fields: ['Department'], filters, page: { number: 0, size: 1 } };
      const path = `/ui/reports/${report}/execution`;
      const { body } = await browser.call('POST', path, asked, headers);
      expect(body.body.rows[0].values).toEqual([department]);
    }
  },
);
