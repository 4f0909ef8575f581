/*
 * Builds a test table that adds `count` generated fields to the shared test fields, for tests that
 * need a long list.
 */
import { createTestTable, TEST_FIELDS } from '../../table/createTestTable';

/** A table with as many fields as the largest reports have. */
export const createWideTable = (count = 300) => {
  const table = createTestTable();
  const [hours, project] = [TEST_FIELDS.Hours, TEST_FIELDS.Project];
  const more = Array.from({ length: count }, (_, index) => {
    const uniqueName = `Field${index}`;
    // Indexes 0, 3, 6 and so on copy Hours and the others Project, so 300 fields make 100 and 200.
    const like = index % 3 ? project : hours;
    return [uniqueName, like && { ...like, uniqueName, caption: `Cost center ${index + 1}` }];
  });
  table.setDataModelProp('metaFields', { ...TEST_FIELDS, ...Object.fromEntries(more) });
  return table;
};
