import { createMessageTable, ERROR_CODE } from '../../LibraryConstants';
import '../../../core/text/texts';
import '../texts';

/** The error code for a Dutch citizen service number that can't be right. */
export const INVALID_BSN_VALUE = 'INVALID_BSN_VALUE';

/** Short error messages of fields. Only some error codes have one. */
export const ValidationMessages = createMessageTable({
  [ERROR_CODE.REQUIRED]: 'core.validationErrors.required',
  [ERROR_CODE.DATE_OUT_OF_RANGE]: 'core.dateOutOfRange',
  [ERROR_CODE.INVALID_EMAIL]: 'core.incorrectEmail',
  [ERROR_CODE.INVALID_LENGTH]: 'core.validationErrors.invalidLength',
  [ERROR_CODE.EFFECTIVE_DATED_GROUP_DUPLICATION]: 'core.effectiveDateDuplicate',
  [INVALID_BSN_VALUE]: 'core.invalidBSNValue',
});
