import { localize } from '@tovu/i18n';
import './texts';

/** For labels of buttons that open the quick links of somebody. */
export const getQuickLinksTitle = () => localize('core.employeeQuickLinksAndActions');
