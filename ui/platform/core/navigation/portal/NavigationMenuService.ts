import { User } from '@tovu/runtime';
import { BaseService } from '../../http/BaseService';

/** An entry in the menu of the website that embeds the client. */
export interface PortalMenuItem {
  /** A page's address; the route follows its last "#". */
  url: string;
  /** With "Top Level", a section's entries appear directly in the menu, and not below the section. */
  location?: string;
  children?: PortalMenuItem[];
}

export interface PortalMenu {
  employee?: PortalMenuItem[];
  manager?: PortalMenuItem[];
}

class NavigationMenuServiceClass extends BaseService {
  /** Loads the embedding website's menu. The client works without it, so a failure shows no message. */
  getV2Navigation() {
    const company = encodeURIComponent(User.company?.id ?? '');
    const path = `/v2/companies/${company}/employees/me/navigation-menu`;
    const options = { isBackground: true };
    return this.get<PortalMenu>(path, { app_id: 'Brolt' }, undefined, options);
  }
}

export const NavigationMenuService = new NavigationMenuServiceClass();
