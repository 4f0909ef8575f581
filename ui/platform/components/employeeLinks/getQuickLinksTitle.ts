import { localize } from '@tovu/i18n';
import './texts';

/** The label of buttons that open an employee's quick links. */
export const getQuickLinksTitle = () => localize('core.employeeQuickLinksAndActions');
