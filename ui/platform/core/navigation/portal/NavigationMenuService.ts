import { User } from '@tovu/runtime';
import { BaseService } from '../../http/BaseService';

/** An entry of the menu as the portal renders it. */
export interface PortalMenuItem {
  /** A page's address; the route follows its last "#". */
  url: string;
  /** With "Top Level", the entries of a section appear directly in the portal's menu. */
  location?: string;
  children?: PortalMenuItem[];
}

export interface PortalMenu {
  employee?: PortalMenuItem[];
  manager?: PortalMenuItem[];
}

class NavigationMenuServiceClass extends BaseService {
  /** Loads the portal's menu. Only the portal needs it, so a failure shows no message. */
  getV2Navigation() {
    const company = encodeURIComponent(User.company?.id ?? '');
    const path = `/v2/companies/${company}/employees/me/navigation-menu`;
    const options = { isBackground: true };
    return this.get<PortalMenu>(path, { app_id: 'Brolt' }, undefined, options);
  }
}

export const NavigationMenuService = new NavigationMenuServiceClass();
