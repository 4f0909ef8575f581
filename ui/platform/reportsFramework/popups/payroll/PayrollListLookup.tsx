/*
 * Offers the named lists of one type in a lookup, with ways to open a list or create one from the
 * same popup. The links that come with the lists decide which of these actions appear. When an
 * editor reports a possible save, the lists are loaded again through the parent, and the open
 * selection popup repeats its search to show them. A ref carries the newest rows, because
 * callbacks from an earlier render must see them too.
 */
import { localize } from '@tovu/i18n';
import { useRef } from 'react';
import { InlineButton } from '../../../components/buttons/InlineButton';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { HighlightedText } from '../../../components/display/HighlightedText';
import type { LookupTableSettings } from '../../../components/lookups/lookupTable';
import { SingleSelectLookup } from '../../../components/lookups/SingleSelectLookup';
import type { SelectionPopupMethods } from '../../../components/lookups/selectionPopup/SelectionPopup';
import { ActionsPopover } from '../../../components/popovers/menus/ActionsPopover';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import type { TableColumn } from '../../../components/table/TableColumn';
import { buildMessage } from '../../../core/text/stringUtils';
import { DeliverWithPayrollItemContainer } from './DeliverWithPayrollItemContainer';
import type { Choice, NamedList, NamedLists } from './DeliverWithPayrollService';
import { type ListPopupMode, PAYROLL_LISTS, type PayrollListType } from './payrollLists';
import { useRowSearch } from './useRowSearch';
import './texts';

interface PayrollListLookupProps {
  type: PayrollListType;
  /**
   * The lists of this type, with the link that allows creating another.
   */
  lists: NamedLists;
  label: string;
  placeholder: string;
  /**
   * The selected list, which may be missing from `lists`.
   */
  value?: Choice | null;
  onChange: (choice: Choice) => void;
  /** Loads the lists, such as of payroll types, again. If it returns no lists, the old ones stay. */
  onUpdateList: () => Promise<NamedLists | undefined>;
}

/** Selects, creates and edits named lists of payroll types or pay period profiles. */
export function PayrollListLookup({
  type,
  lists: { items, _links },
  value,
  onChange,
  onUpdateList,
  ...field
}: PayrollListLookupProps) {
  // Read by the row search, which may run before the next render brings new props.
  const latest = useRef(items);
  latest.current = items;
  const popup = useRef<SelectionPopupMethods>(null);
  // Opens the editor above the selection popup. Without an id, as for `CREATE`, the editor starts
  // an empty list.
  const openEditor = (mode: ListPopupMode, id?: NamedList['id']) =>
    ViewPopupService.showPopup({
      ...(mode === 'CREATE' ? { id: 'CREATE_NEW_LIST_POPUP' } : { baseId: 'payroll-list' }),
      componentElement: (
        <DeliverWithPayrollItemContainer
          type={type}
          mode={mode}
          id={id}
          onUpdateList={async () => {
            const changed = await onUpdateList();
            // The reload failed and the parent has already shown why, so the old rows stay.
            if (!changed) return;
            // Must come before the search below: the parent's new items reach this component only
            // with its next render, and the search would still find the old rows.
            latest.current = changed.items;
            // Searches with an empty text to list all rows again. If no selection popup is there,
            // nothing happens.
            popup.current?.handleSearch('');
          }}
        />
      ),
    });
  // Prefers the loaded list to the saved value, so a renamed list appears under its new name. Ids
  // are compared as text, so 12 matches "12". A value that isn't among the lists is shown as it
  // is.
  const chosen = items.find(({ id }) => String(id) === String(value?.id)) ?? value;
  return (
    <SingleSelectLookup
      {...field}
      {...useRowSearch(() => latest.current)}
      name={type}
      useNewFormat
      listValueFieldName="id"
      listLabelFieldName="name"
      value={value?.id}
      chosenOption={chosen?.name ? chosen : undefined}
      popupTitle={buildMessage(localize('reports.browseAndSelectList'), {
        listName: localize(PAYROLL_LISTS[type].list),
      })}
      selectionPopupRef={popup}
      tableSettings={getListTableSettings(items, openEditor)}
      customButtonsConfig={
        _links?.create
          ? [
              {
                id: 'CREATE_NEW_LIST',
                label: localize('actions.createNew'),
                primary: true,
                onClick: () => openEditor('CREATE'),
              },
            ]
          : []
      }
      onChange={({ option }) => {
        // Without an option, id and name become `undefined`, so that no list is selected.
        const { id, name } = (option ?? {}) as Choice;
        onChange({ id, name });
      }}
    />
  );
}

/**
 * Needs an id, unlike `openEditor` itself, because a table row stands for an existing list.
 */
type OpenEditor = (mode: ListPopupMode, id: NamedList['id']) => void;

/**
 * Builds the columns from the current items, since the column for actions depends on their links.
 */
function getListTableSettings(
  items: readonly NamedList[],
  openEditor: OpenEditor,
): LookupTableSettings {
  const columns: TableColumn<NamedList>[] = [
    {
      name: 'name',
      label: localize('employee.name'),
      isSortable: true,
      // The links choose what the name does: without `self` it is plain text, with `self` alone it
      // opens the list in `VIEW` mode, and with `edit` as well it opens in `EDIT` mode.
      cellRender: ({ data: { id, name, _links }, highlightQuery }) => {
        const text = <HighlightedText text={name} highlight={highlightQuery} />;
        if (!_links?.self) return text;
        return (
          <InlineButton
            onClick={(event) => {
              // Keeps the click from the row, which would select the list.
              event.stopPropagation();
              openEditor(_links.edit ? 'EDIT' : 'VIEW', id);
            }}
          >
            {text}
          </InlineButton>
        );
      },
    },
    {
      name: 'num_items',
      label: localize('core.items'),
      isSortable: true,
      isTransformOnMobile: true,
    },
  ];
  // One editable list is enough to add the column. For example, if one of three lists has an
  // `edit` link, the column appears and the other two rows have an empty cell.
  if (items.some(({ _links }) => _links?.edit)) {
    columns.push({
      name: 'actions',
      label: localize('core.actions'),
      isWidthByContent: true,
      cellClasses: 'for-buttons',
      headerCellClasses: 'for-buttons',
      cellRender: ({ data: { id, name, _links } }) =>
        _links?.edit && (
          <ActionsPopover
            iconClasses="icon-more-actions"
            buttonClasses="m-box"
            ariaLabel={localize('reports.actionsOfList', [name])}
          >
            <StyledButton
              label={localize('core.viewEdit')}
              onClick={() => openEditor('EDIT', id)}
            />
          </ActionsPopover>
        ),
    });
  }
  // The cells are typed for `NamedList` rows but the lookup takes general columns, hence the cast,
  // which turns off type checks between the two. No column is listed for highlighting because the
  // name cell highlights its own text.
  return {
    columns: columns as unknown as TableColumn[],
    rowKey: 'id',
    highlightColumns: [],
    sorting: [{ name: 'name', isDescending: false }],
  };
}
