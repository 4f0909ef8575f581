import { User } from '@tovu/runtime';
import { BaseService } from '../../http/BaseService';

/** An entry of the menu as the portal draws it. */
export interface PortalMenuItem {
  /** A page's address; the route follows its last "#". */
  url: string;
  /** "Top Level" lifts the entries of a section into the portal's own menu. */
  location?: string;
  children?: PortalMenuItem[];
}

export interface PortalMenu {
  employee?: PortalMenuItem[];
  manager?: PortalMenuItem[];
}

class NavigationMenuServiceClass extends BaseService {
  /** Only the portal wants it, so people hear nothing of a failure. */
  getV2Navigation() {
    const company = encodeURIComponent(User.company?.id ?? '');
    const path = `/v2/companies/${company}/employees/me/navigation-menu`;
    const options = { isBackground: true };
    return this.get<PortalMenu>(path, { app_id: 'Brolt' }, undefined, options);
  }
}

export const NavigationMenuService = new NavigationMenuServiceClass();
