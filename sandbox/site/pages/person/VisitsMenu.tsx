import { localize } from '@tovu/i18n';
import { Popover } from '../../../../ui/platform/components/popovers/Popover';
import { useButtonLook } from '../../parts/SectionsMenu';
import { VisitedPeople } from '../people/VisitedPeople';
import '../people/texts';

/** A menu with the employees visited last, for screens that are too narrow for a column with them. */
export const VisitsMenu = () => (
  <Popover
    buttonClasses={useButtonLook()}
    iconClasses="icon-field-dpd"
    isAlignedWithButton
    label={localize('site.people.visited')}
  >
    <div className="site-person-visits">
      <VisitedPeople />
    </div>
  </Popover>
);
