/*
 * Adds, removes and refits the levels by which a report's rows are grouped. A group's place in the
 * list is its level, so whatever takes groups out passes the rest through `renumber`, while adding
 * appends at the end. Results are new lists, but a group that needs no change is carried over as
 * the same object.
 */
import type { ReportGroup } from '../../services/reports/reportViewRecords';
import { isVisibleColumn } from './columns/columnVisibility';
import { columnGroupName, getGroupFields, listGroupFields } from './columns/reportColumnUtils';
import { union } from './reportArrayUtils';
import type { ReportColumn } from './reportRecords';

type Groups = readonly ReportGroup[];

const renumber = (groups: Groups) =>
  groups.map((group, level) => (group.level === level ? group : { ...group, level }));

/** Removes group levels, and numbers the remaining levels again. */
export function deleteGroupsByNames({
  groupNamesToDelete,
  groups,
}: {
  groupNamesToDelete: readonly string[];
  groups: Groups;
}) {
  return renumber(groups.filter(({ name }) => !groupNamesToDelete.includes(name)));
}

interface MoreFields {
  fieldNamesToGroupBy?: readonly string[];
  existingGroups?: Groups | null;
  visibleColumns?: readonly ReportColumn[];
}

/** Adds group levels for further columns. All columns with the same `group_name` form one level. */
export function groupByAdditionalFields({
  fieldNamesToGroupBy = [],
  existingGroups,
  visibleColumns = [],
}: MoreFields) {
  // The copy keeps the caller's list intact, since entries are replaced and pushed below.
  const groups = [...(existingGroups ?? [])];
  for (const fieldName of fieldNamesToGroupBy) {
    const column = visibleColumns.find(({ name }) => name === fieldName);
    if (!column) {
      console.warn(`Unable to find column among visible columns. Name=${fieldName}`);
      continue;
    }
    const name = columnGroupName(column);
    // The whole group joins, not just the named column: "Last" with the `group_name` "person" also
    // brings "First".
    const fields = listGroupFields(visibleColumns, name);
    const index = groups.findIndex((group) => group.name === name);
    const existing = groups[index];
    if (existing) groups[index] = addFields(existing, fields);
    else {
      const label = column.group_label;
      groups.push({ level: groups.length, field_names: fields, name, label });
    }
  }
  return groups;
}

/**
 * Known names come first, so their order holds. Equal lengths mean that nothing new came, and the
 * group itself is returned.
 */
function addFields(group: ReportGroup, names: readonly string[]) {
  const known = group.field_names ?? [];
  const all = union(known, names);
  return all.length === known.length ? group : { ...group, field_names: all };
}

interface FittedGroups {
  groups?: Groups | null;
  selectedFields: readonly ReportColumn[];
  removeGroupIfOnlyHiddenFieldsLeft?: boolean;
}

/**
 * Adapts a report's group levels to the selected columns: removes levels without selected columns, and adds
 * new columns to the level that their `group_name` names.
 */
export function adjustGroupingWithGivenFieldsSelection({
  groups,
  selectedFields,
  removeGroupIfOnlyHiddenFieldsLeft = false,
}: FittedGroups) {
  const selected = new Set(selectedFields.map(({ name }) => name));
  const visible = new Set(selectedFields.filter(isVisibleColumn).map(({ name }) => name));
  // A level stays if at least one of its columns is in this set. Hidden columns count unless the
  // flag is set.
  const needed = removeGroupIfOnlyHiddenFieldsLeft ? visible : selected;
  const fitting = (groups ?? []).filter((group) =>
    getGroupFields(group, selectedFields).some((name) => needed.has(name)),
  );
  return renumber(fitting).map((group) => {
    const { field_names } = group;
    if (!field_names) return group;
    // Hidden columns stay here whatever the flag says, as `selected` holds them, too.
    const kept = field_names.filter((name) => selected.has(name));
    const fitted = kept.length === field_names.length ? group : { ...group, field_names: kept };
    // With "Last" known and "First", "Last" and "Link" selected in one group, the level becomes
    // Last, First, Link.
    const more = selectedFields.filter(({ group_name }) => group_name === group.name);
    return addFields(
      fitted,
      more.map(({ name }) => name),
    );
  });
}
