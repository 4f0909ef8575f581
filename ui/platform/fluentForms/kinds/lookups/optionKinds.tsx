/*
 * Builds three fields that pass choices from their settings to a lookup component and to a
 * formatter for the read-only text. Both sides use the same source, so a value has the same name
 * whether or not it can be edited: `readOptions` prepares the list, and the trees use `pages`. The
 * component receives its settings directly, while the formatter takes them from
 * `_display.uiTypeProps`, which may be missing and then gives no options.
 */
import type { ComponentProps } from 'react';
import { MultiSelectLookupContainer } from '../../../components/lookups/MultiSelectLookupContainer';
import { readField } from '../../../components/table/TableColumn';
import { findOptions, type PageId, type PageNode } from '../../../components/treeLookups/pageNodes';
import { TreeMultiSelectLookup } from '../../../components/treeLookups/TreeMultiSelectLookup';
import { TreeSingleSelectLookup } from '../../../components/treeLookups/TreeSingleSelectLookup';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import { formatOptions } from '../../frame/readOnlyFormatters';
import { buildOptionsTable } from './buildOptionsTable';

/* In the fields of this file, users select from a list or a tree that the field's settings contain. */

type ContainerProps = ComponentProps<typeof MultiSelectLookupContainer>;

interface Settings
  extends Partial<
    Pick<
      ContainerProps,
      | 'placeholder'
      | 'popupTitle'
      | 'tableSettings'
      | 'itemsPlaceholder'
      | 'tableRowLabelFieldName'
      | 'tableRowValueFieldName'
      | 'searchColumns'
    >
  > {
  /**
   * The objects may have any fields, since `readOptions` adds the `label` and `value` that the
   * rest relies on.
   */
  options?: readonly object[];
}

/** Reads the options, whose labels and values can be in fields other than `label` and `value`. */
const readOptions = ({
  options = [],
  tableRowLabelFieldName: label = 'label',
  tableRowValueFieldName: value = 'value',
}: Settings) =>
  options.map((option) => ({
    ...option,
    label: readField(option, label) ?? readField(option, 'label'),
    value: readField(option, value) ?? readField(option, 'value'),
  }));

/**
 * With the field names `title` and `key`, the option `{ key: 2, title: 'Northeast' }` gains
 * `label: 'Northeast'` and `value: 2`, and keeps its own fields.
 */
export const RenderMultiSelectLookupComp = buildFieldComponent<unknown[] | null, Settings>({
  name: 'RenderMultiSelectLookupComp',
  formatReadOnlyValue: (value, { _display }) =>
    formatOptions(value, readOptions(_display?.uiTypeProps ?? {})),
  // The default table can rely on `label` and `value`, because the rows come from `readOptions`.
  // Custom `tableSettings` can still name the original fields, which the rows keep.
  Component: ({ input, settings: { options, ...settings } }) => (
    <MultiSelectLookupContainer
      {...input}
      placeholder={settings.placeholder}
      popupTitle={settings.popupTitle}
      itemsPlaceholder={settings.itemsPlaceholder}
      tableRowLabelFieldName={settings.tableRowLabelFieldName}
      tableRowValueFieldName={settings.tableRowValueFieldName}
      searchColumns={settings.searchColumns}
      tableSettings={settings.tableSettings ?? buildOptionsTable('label', 'value')}
      listOptions={readOptions({ options, ...settings })}
    />
  ),
});

interface TreeSettings {
  pages?: readonly PageNode[];
}

/**
 * The filter accepts whatever node `findOptions` tests, so the names don't depend on a search
 * text. Without `pages` there is nothing to find.
 */
const formatPages = (value: unknown, settings?: TreeSettings | null) =>
  formatOptions(
    value,
    findOptions(settings?.pages ?? [], () => true),
  );

export const RenderMultiSelectPagesLookupComp = buildFieldComponent<
  readonly PageId[] | null | undefined,
  TreeSettings
>({
  name: 'RenderMultiSelectPagesLookupComp',
  formatReadOnlyValue: (value, { _display }) => formatPages(value, _display?.uiTypeProps),
  Component: ({ input, settings: { pages = [] } }) => (
    <TreeMultiSelectLookup {...input} tree={pages} />
  ),
});

export const RenderTreeSingleSelectLookupComp = buildFieldComponent<
  PageId | undefined,
  TreeSettings
>({
  name: 'RenderTreeSingleSelectLookupComp',
  // `formatOptions` takes a list, so the single id is wrapped in one. An empty value such as
  // `undefined` gives an empty list, not a list that contains it.
  formatReadOnlyValue: (value, { _display }) =>
    formatPages(value ? [value] : [], _display?.uiTypeProps),
  Component: ({ input, settings: { pages = [] } }) => (
    <TreeSingleSelectLookup {...input} pages={pages} />
  ),
});
