import { useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { pickWidest } from '../../table/longTable/pickWidest';
import { readField } from '../../table/TableColumn';
import { reckonValueLength } from '../baseTable/reckonLength';
import type { BaseTableRow } from '../baseTable/TableParts';
import { GroupCellContent } from '../cells/GroupCellContent';
import { createNoDataRow } from '../createNoDataRow';
import type { GridTableProps } from '../gridTableTypes';
import { getGroupMembers } from './dataChanges';
import { getId } from './itemRefs';
import type { BuildRow, TableFeature } from './TableFeature';
import { useKeep } from './useKeep';

const LAST = { isNoBorder: true };

/** Shows the records in groups, which are folded at first. */
export function useGroupingFeature(props: GridTableProps, buildRow: BuildRow): TableFeature {
  const { config: { grouping } = {}, columns, data } = props;
  const [keep, keepSamples] = [useKeep(), useKeep()];
  const [expanded, setExpanded] = useState<ReadonlySet<string>>(new Set());
  /** The rows of a group come into the page when it is first opened, and stay there. */
  const [opened, setOpened] = useState<ReadonlySet<string>>(new Set());
  const toggle = useEvent((id: string) => {
    setExpanded(
      (last) => new Set(last.has(id) ? [...last].filter((each) => each !== id) : [...last, id]),
    );
    setOpened((last) => new Set([...last, id]));
  });

  return (parts) => {
    if (!grouping) return parts;
    const shown = parts.columns.filter((column) => !parts.isMobile || !column.isTransformOnMobile);
    const titleKey = shown.at(-1)?.key ?? '';
    const { titleFieldName = 'title', showMembersCount } = grouping;

    /** Those with the longest values are there from the first, so that the columns can be measured. */
    const groupIds = data.map(getId);
    const samples = keepSamples(columns, groupIds, () => {
      const all = data.flatMap((group) => getGroupMembers(grouping, group));
      const reckon = (item: object, key: string) => reckonValueLength(readField(item, key));
      return new Set(
        pickWidest(
          all,
          columns.map(({ key }) => key),
          reckon,
        ).map(getId),
      );
    });

    const body = data.flatMap((group, place) => {
      const groupId = getId(group);
      const id = String(groupId);
      const [isExpanded, isLast] = [expanded.has(id), place === data.length - 1];
      const members = getGroupMembers(grouping, group);
      const title = String(readField(group, titleFieldName) ?? '');
      const head = keep(
        group,
        [isExpanded, isLast, titleKey, shown.length, title, showMembersCount],
        (): BaseTableRow => ({
          id: `###_${id}`,
          data: group,
          itemRef: { itemId: groupId },
          refs: members.map((member) => ({ groupId, itemId: getId(member) })),
          isGroup: true,
          cellModifications: { isGroup: true, isNoBorder: isLast && !isExpanded },
          cells: {
            [titleKey]: {
              title,
              colSpan: shown.length,
              content: {
                Component: GroupCellContent,
                componentProps: {
                  isExpanded,
                  onToggleExpand: () => toggle(id),
                  itemsCount: showMembersCount ? members.length : undefined,
                  children: title,
                },
              },
            },
          },
        }),
      );
      const rows = members
        .filter((member) => opened.has(id) || samples.has(getId(member)))
        .map((member, index) =>
          buildRow(
            member,
            { groupId, itemId: getId(member) },
            {
              id: `###_${id}_${getId(member)}`,
              isHidden: !isExpanded,
              cellModifications: isLast && index === members.length - 1 ? LAST : undefined,
            },
          ),
        );
      if (isExpanded && members.length === 0) {
        const noData = createNoDataRow(props, { isNoBorder: isLast });
        return [head, { ...noData, id: `###_${id}_no-data` }];
      }
      return [head, ...rows];
    });
    return { ...parts, body };
  };
}
