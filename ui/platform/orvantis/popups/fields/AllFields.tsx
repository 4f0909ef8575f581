/*
 * Lists the known fields with a search box, grouped into dates, plain fields and calculated
 * metrics. The search text filters the fields before the tree is built from them, so groups and
 * the "no results" hint depend on what was found. Which groups are expanded is kept here as a set
 * of names, while which fields are ticked comes from the parent as activeNames. Ticking, dragging,
 * moving and editing are passed on to the parent's handlers, whose changes return as new props.
 */
import { localize } from '@tovu/i18n';
import { memo, useEffect, useMemo, useRef, useState } from 'react';
import { ExpandButton } from '../../../components/buttons/ExpandButton';
import { InlineButton } from '../../../components/buttons/InlineButton';
import { RealTimeSearchInput } from '../../../components/formControls/search/RealTimeSearchInput';
import { CheckBox } from '../../../components/selection/CheckBox';
import { classNames } from '../../../core/dom/domUtils';
import { Device } from '../../../core/shell/Device';
import { containsIgnoreCase } from '../../../core/text/stringUtils';
import type { TableFieldDescription } from '../../contract/TableApi';
import { isCalculated } from '../../rules/measureUtils';
import { DragHandle, EditButton, type ItemHandlers } from './FieldArea';
import { AREA_TYPES, type KnownFields, takeField } from './fieldsListState';
import { buildFieldsTree, splitDatePart } from './fieldsTree';
import { getDragId } from './useFieldsDragging';
import { useFirstRows } from './useFirstRows';
import { useOneTabStop } from './useOneTabStop';
import './texts';

interface AllFieldsProps extends ItemHandlers {
  fields: KnownFields;
  /** The names of the fields that are in one of the table's areas. */
  activeNames: ReadonlySet<string>;
  /**
   * Gets the new state of the checkbox. The row itself stores nothing and shows the tick once
   * activeNames contains the field.
   */
  onToggle: (uniqueName: string, isTicked: boolean) => void;
  /** Whether a field is dragged over this list. Dropping the field here removes it from its area. */
  isOver: boolean;
}

/** All fields that the table can show. The user can select them, or drag them into an area. */
export const AllFields = memo(function AllFields({
  fields,
  activeNames,
  isOver,
  ...handlers
}: AllFieldsProps) {
  // Stored trimmed, so typing only spaces counts as no search.
  const [search, setSearch] = useState('');
  // The names of expanded groups. The ticked fields determine them only at first; ticking a field
  // later doesn't expand or fold anything.
  const [open, setOpen] = useState(() => listUsedDates(fields, activeNames));
  const section = useRef<HTMLElement>(null);
  const tabStop = useOneTabStop<HTMLUListElement>();
  useEffect(() => {
    // Focuses the search field, but not on touch screens, where the keyboard would cover the list.
    if (!Device.touch) section.current?.querySelector('input')?.focus();
  }, []);
  // Memoized so that folding a group or dragging over the list doesn't filter and group all fields
  // again.
  const tree = useMemo(() => {
    const found = [...fields.values()].filter(({ name }) => containsIgnoreCase(name, search));
    return buildFieldsTree(found);
  }, [fields, search]);
  const plainFields = useFirstRows(tree.fields);
  const calculated = {
    name: localize('reports.pivotPopups.editFields.calculatedMetrics'),
    fields: tree.calculated,
  };
  // The group of calculated metrics is always created, so it has to be dropped here when it is
  // empty. Otherwise the fold button would appear for a group that isn't shown.
  const groups = [...tree.dates, calculated].filter((group) => group.fields.length);
  // True as soon as one group is open. With one of three groups open, the button collapses that
  // one, and the next click expands all three.
  const isAllOpen = groups.some(({ name }) => open.has(name));
  const foldLabel = localize(isAllOpen ? 'core.collapseAll' : 'core.expandAll');

  const renderField = (field: TableFieldDescription) => (
    <FieldRow
      key={field.uniqueName}
      field={field}
      isActive={activeNames.has(field.uniqueName)}
      {...handlers}
    />
  );
  // Returns the heading and its fields as one flat array, because they are siblings in a single
  // list. The prefix in the heading's key keeps it apart from a field whose unique name equals the
  // group's name.
  const renderGroup = ({ name, fields: members }: (typeof groups)[number]) => {
    // A search shows its matches in every group without changing the set, so the earlier folding
    // is back once the search is cleared.
    const isOpen = search !== '' || open.has(name);
    const toggle = (isNowOpen: boolean) => {
      // React needs a new set to notice the change, so the open one is copied without this group,
      // which is added again if it is now open.
      const others = [...open].filter((other) => other !== name);
      setOpen(new Set(isNowOpen ? [...others, name] : others));
    };
    return [
      <li key={`group ${name}`} className="c-all-fields__group">
        <ExpandButton
          isExpanded={isOpen}
          onToggle={toggle}
          expandedLabel={name}
          collapsedLabel={name}
        />
      </li>,
      ...(isOpen ? members.map(renderField) : []),
    ];
  };
  return (
    <section
      ref={section}
      className={classNames('c-all-fields', { 'm-over': isOver })}
      data-area-type={AREA_TYPES.ALL_MEASURES}
      aria-label={localize('insights_explorer.fieldsList.allFields')}
    >
      <header className="c-fields-area__header">
        <h3 className="c-fields-area__title">
          {localize('insights_explorer.fieldsList.allFields')}
        </h3>
        {groups.length > 0 && !search && (
          <InlineButton
            title={foldLabel}
            trackingId="explorer-fields-collapse-expand-all"
            onClick={() => setOpen(new Set(isAllOpen ? [] : groups.map(({ name }) => name)))}
          >
            {foldLabel}
          </InlineButton>
        )}
      </header>
      <RealTimeSearchInput
        placeholder={localize('core.search')}
        modifiers="m-no-max-width"
        debounce={0}
        onSearch={(text) => setSearch(text.trim())}
      />
      <ul {...tabStop} className="c-all-fields__list">
        {tree.dates.flatMap(renderGroup)}
        {plainFields.map(renderField)}
        {calculated.fields.length > 0 && renderGroup(calculated)}
      </ul>
      {!groups.length && !tree.fields.length && (
        <p className="c-fields-area__hint">{localize('core.searchNoResultsParams')}</p>
      )}
    </section>
  );
});

/** Dates whose year, month or day is selected are expanded at first, so that the user sees this. */
function listUsedDates(fields: KnownFields, activeNames: AllFieldsProps['activeNames']) {
  const used = [...fields.values()].filter(({ uniqueName }) => activeNames.has(uniqueName));
  // Fields that are no part of a date yield an empty array and vanish in flatMap. If the year and
  // the month of one date are both selected, the set holds its name once. The names have to equal
  // those of the groups, by which the set is queried.
  return new Set(used.flatMap((field) => splitDatePart(field).date ?? []));
}

interface FieldRowProps extends ItemHandlers, Pick<AllFieldsProps, 'onToggle'> {
  field: TableFieldDescription;
  isActive: boolean;
}

/**
 * Memoized because the list can be long: ticking one field rerenders only the rows whose props
 * differ, provided that the parent keeps its handlers stable.
 */
const FieldRow = memo(function FieldRow({
  field,
  isActive,
  startDrag,
  onToggle,
  onOpenMoves,
  onEdit,
}: FieldRowProps) {
  const { name, uniqueName } = field;
  // The visible label is the short part, as the group's heading already names the date. The
  // tooltip and the accessible names use the full name, which is clear without the heading.
  const { date, part } = splitDatePart(field);
  // Indents the rows that stand below a group heading, which are the parts of dates and the
  // calculated metrics.
  const isNested = date !== undefined || isCalculated(field);
  // Mouse and touch start the same drag with this id, whereas a click on the handle opens the
  // moves as an alternative to dragging.
  const dragId = getDragId(uniqueName);
  return (
    <li
      className={classNames('c-pivot-drag-item', { 'm-nested': isNested })}
      onMouseDown={(event) => startDrag(event, dragId)}
    >
      <DragHandle
        label={name}
        onTouchStart={(event) => startDrag(event, dragId)}
        onClick={(event) => onOpenMoves(event, takeField(uniqueName))}
      />
      <CheckBox
        label={
          <span className="c-pivot-drag-item__label" title={name}>
            {part}
          </span>
        }
        ariaLabel={name}
        checked={isActive}
        onChange={(isTicked) => onToggle(uniqueName, isTicked)}
      />
      {isCalculated(field) && <EditButton uniqueName={uniqueName} onEdit={onEdit} label={name} />}
    </li>
  );
});
