/*
 * Turns a list of groups into body rows: a title row for each group, followed by rows for its
 * members. The hook remembers which groups are expanded and which have ever been opened, and the
 * function that it returns replaces `parts.body` by rows built from `data`. Title rows are made
 * here and cached, while member rows come from `buildRow`. A few members with long values are
 * built even for unopened groups, hidden, so that the column widths don't depend on what is
 * expanded.
 */
import { useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { pickWidest } from '../../table/longTable/pickWidest';
import { readField } from '../../table/TableColumn';
import { reckonValueLength } from '../baseTable/reckonLength';
import type { BaseTableRow, TableParts } from '../baseTable/TableParts';
import { GroupCellContent } from '../cells/GroupCellContent';
import { createNoDataRow } from '../createNoDataRow';
import type { GridTableProps, GroupingConfig } from '../gridTableTypes';
import { getGroupMembers } from './dataChanges';
import { getId } from './itemRefs';
import type { BuildRow, TableFeature } from './TableFeature';
import { useKeep } from './useKeep';

/**
 * One shared object, so that the last row gets the identical value in each rendering.
 */
const LAST = { isNoBorder: true };

/** Shows the records in groups, which are collapsed at first. */
export function useGroupingFeature(props: GridTableProps, buildRow: BuildRow): TableFeature {
  const { config: { grouping } = {}, columns, data } = props;
  const [keep, keepSamples] = [useKeep(), useKeep()];
  const [expanded, setExpanded] = useState<readonly string[]>([]);
  /** The groups that have been expanded at least once: their rows stay in the page from then on. */
  const [opened, setOpened] = useState<readonly string[]>([]);
  // Collapsing leaves `opened` alone. After two clicks on group "a", `expanded` is [] and `opened`
  // is ["a"], so its rows are still built, with `isHidden` set.
  const toggle = useEvent((id: string) => {
    setExpanded((last) => (last.includes(id) ? last.filter((each) => each !== id) : [...last, id]));
    setOpened((last) => (last.includes(id) ? last : [...last, id]));
  });

  return (parts) => {
    if (!grouping) return parts;
    // The inputs are the ids of the groups alone, so an edit to a member's value doesn't pick the
    // samples again. New `columns` do, since they are the key of the cache.
    const samples = keepSamples(columns, data.map(getId), () => findSamples(props, grouping));
    const titleSpan = getTitleSpan(parts);
    const body = data.flatMap((group) => {
      const id = String(getId(group));
      const [isExpanded, isLast] = [expanded.includes(id), group === data.at(-1)];
      const members = getGroupMembers(grouping, group);
      const look = { ...titleSpan, isExpanded, isLast, ...grouping };
      // The group object is the key, so changed members reach the title row only in a new group
      // object. `onToggleExpand` isn't among the inputs: it depends on nothing but the id, and a
      // cached row can keep it.
      const head = keep(group, Object.values(look), () =>
        buildGroupRow(group, members, { ...look, onToggleExpand: () => toggle(id) }),
      );
      if (isExpanded && members.length === 0) {
        return [
          head,
          { ...createNoDataRow(props, { isNoBorder: isLast }), id: `${head.id}_no-data` },
        ];
      }
      // A group of 500 that was never opened, with two samples among its members, yields two
      // hidden rows. Its first expansion brings all 500. `opened` holds ids as strings, but
      // `samples` holds them as `getId` returns them.
      const rendered = members.filter(
        (member) => opened.includes(id) || samples.has(getId(member)),
      );
      const rows = rendered.map((member) => {
        const itemRef = { groupId: getId(group), itemId: getId(member) };
        const cellModifications = isLast && member === members.at(-1) ? LAST : undefined;
        const row = {
          id: `${head.id}_${itemRef.itemId}`,
          isHidden: !isExpanded,
          cellModifications,
        };
        return buildRow(member, itemRef, row);
      });
      return [head, ...rows];
    });
    return { ...parts, body };
  };
}

/** Rows with the longest values are rendered from the start, but hidden, to measure the columns. */
function findSamples({ columns, data }: GridTableProps, grouping: GroupingConfig) {
  const all = data.flatMap((group) => getGroupMembers(grouping, group));
  const widest = pickWidest(all, columns, (item, { key }) =>
    reckonValueLength(readField(item, key)),
  );
  return new Set(widest.map(getId));
}

/** The title of a group spans all columns except those that other table features add in front. */
function getTitleSpan({ columns, isMobile }: TableParts) {
  // With five columns, two of which have `isTransformOnMobile`, the title spans three on phones
  // and five elsewhere. It is stored under the first shown column's key.
  const shown = columns.filter(({ isTransformOnMobile }) => !isMobile || !isTransformOnMobile);
  return { titleKey: String(shown[0]?.key), colSpan: shown.length };
}

interface GroupLook extends GroupingConfig, ReturnType<typeof getTitleSpan> {
  isExpanded: boolean;
  isLast: boolean;
  onToggleExpand: () => void;
}

/**
 * Makes the title row, whose single cell spans the table. `refs` lists all members, including
 * those without a rendered row, so a control in front of the group acts on the whole group.
 * `itemRef` has no `groupId`, unlike the refs of members. If the last group is collapsed, this row
 * ends the table and loses its border; if it is expanded, its last member does.
 */
function buildGroupRow(
  group: object,
  members: readonly object[],
  { titleFieldName = 'title', showMembersCount, titleKey, colSpan, isLast, ...title }: GroupLook,
): BaseTableRow {
  const groupId = getId(group);
  const text = String(readField(group, titleFieldName) ?? '');
  const { isExpanded, onToggleExpand } = title;
  const itemsCount = showMembersCount ? members.length : undefined;
  const componentProps = { isExpanded, onToggleExpand, itemsCount, children: text };
  return {
    id: `###_${groupId}`,
    data: group,
    itemRef: { itemId: groupId },
    refs: members.map((member) => ({ groupId, itemId: getId(member) })),
    isGroup: true,
    cellModifications: { isGroup: true, isNoBorder: isLast && !isExpanded },
    cells: {
      [titleKey]: {
        title: text,
        colSpan,
        content: { Component: GroupCellContent, componentProps },
      },
    },
  };
}
