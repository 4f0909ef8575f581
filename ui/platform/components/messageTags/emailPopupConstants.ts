import { localize } from '@tovu/i18n';
import { buildMessage } from '../../core/text/messages';
import type { TagRecord } from '../../services/messages/messageRecords';
import type { LookupTableSettings } from '../lookups/lookupTable';
import type { TableColumn } from '../table/TableColumn';
import { getTagsName } from './getTagsName';
import '../../core/text/texts';
import './texts';

/** Limits, table settings and errors for writing emails. Texts are translated when they are read. */
export const EMAIL_POPUP_CONSTANTS = {
  SUBJECT_MAX_LENGTH: 255,
  FROM_EMAIL_MAX_LENGTH: 75,
  EMAIL_ADDRESSES_MAX_LENGTH: 512,
  /** The id of the dialog that is shown while an email is sent. */
  EMAIL_PROCESSING_ID: 'EMAIL_PROCESSING',

  get TAGS_TABLE_SETTINGS(): LookupTableSettings {
    const name: TableColumn<TagRecord> = {
      name: 'name',
      label: localize('core.name'),
      cellRender: getTagsName,
    };
    return {
      columns: [name, { name: 'description', label: localize('core.description') }],
      rowKey: 'name',
      highlightColumns: ['name'],
    };
  },

  get PLACEHOLDER_TABLE_SETTINGS(): LookupTableSettings {
    return {
      columns: [
        { name: 'id', label: localize('core.name') },
        { name: 'description', label: localize('core.description') },
      ],
      rowKey: 'id',
      highlightColumns: ['id'],
    };
  },

  PLACEHOLDER_GROUPING: {
    isEnabled: true,
    groupRowKey: 'id',
    groupDataPropName: 'type',
    subItemsPropName: 'items',
    isShowSubItemsQuantity: true,
  },

  get TEMPLATE_TABLE_SETTINGS(): LookupTableSettings {
    return {
      columns: [{ name: 'display_name', label: localize('core.name'), isTransformOnMobile: false }],
      rowKey: 'id',
      highlightColumns: ['display_name'],
    };
  },

  /** The error for an invitation that ends before it begins. */
  get DATE_RANGE_ERROR() {
    return createOrderError('dateRangeError', 'core.toTime', 'core.fromTime');
  },

  /** The error for a message that is scheduled in the past. */
  get DATE_BEFORE_RANGE_ERROR() {
    return createOrderError(
      'dateBeforeRangeError',
      'core.scheduledSubmitDateTime',
      'core.currentDateTime',
    );
  },
};

const createOrderError = (errorCode: string, ...names: [later: string, earlier: string]) => ({
  errorCode,
  template: buildMessage(
    localize('core.validationErrors.dateComparisonError'),
    ...names.map((name) => localize(name)),
  ),
});
