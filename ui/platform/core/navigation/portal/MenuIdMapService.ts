import { SettableModel } from '../../collections/SettableModel';
import { readEntries } from '../navItems';
import {
  NavigationMenuService,
  type PortalMenu,
  type PortalMenuItem,
} from './NavigationMenuService';

const TOP_LEVEL = 'Top Level';

/** By a page's route: the id of its entry in the menu of the website that embeds the client. */
type MenuIdMap = Record<string, string>;

export function createMenuIdMap({ employee, manager }: PortalMenu): MenuIdMap {
  const ids = new Map<string, string>();
  const add = (item: PortalMenuItem, section: PortalMenuItem) => {
    ids.set(getFragment(item.url), getFragment(section.url).replaceAll('/', ''));
  };
  const addAll = (items: PortalMenuItem[] | undefined, section: PortalMenuItem) => {
    for (const item of readEntries<PortalMenuItem>(items)) {
      add(item, section);
      addAll(item.children, section);
    }
  };
  for (const section of [employee, manager].flatMap(readEntries<PortalMenuItem>)) {
    add(section, section);
    if (section.location !== TOP_LEVEL) {
      addAll(section.children, section);
      continue;
    }
    for (const item of readEntries<PortalMenuItem>(section.children)) {
      add(item, item);
      addAll(item.children, item);
    }
  }
  return Object.fromEntries(ids);
}

/** The part of an address that follows its last "#". */
function getFragment(address: string) {
  return address.slice(address.lastIndexOf('#') + 1);
}

/** Finds a page's entry in the menu of the website that embeds the client. */
class MenuIdMapServiceClass extends SettableModel {
  menuIdMap?: MenuIdMap;

  /** Loads the menu of the website that embeds the client, unless it is loaded already. */
  async populateMenuIdMap() {
    if (this.menuIdMap) return this.menuIdMap;
    const menu = await NavigationMenuService.getV2Navigation();
    if (!menu) throw new Error("The portal's menu could not be loaded.");
    const menuIdMap = createMenuIdMap(menu);
    this.set({ ...menu, menuIdMap });
    return menuIdMap;
  }

  /** The id of the menu entry for an address; an empty text when there is none. */
  getId(address: string) {
    const fragment = address.indexOf('#') > 0 ? getFragment(address) : address;
    const end = fragment.indexOf('?');
    return this.findId(end > 0 ? fragment.slice(0, end) : fragment);
  }

  /** A page that isn't in the menu gets the menu entry of the page above it in the address. */
  findId(fragment: string): string {
    const { menuIdMap = {} } = this;
    if (Object.hasOwn(menuIdMap, fragment)) return menuIdMap[fragment] ?? '';
    const end = fragment.lastIndexOf('/');
    return end > 0 ? this.findId(fragment.slice(0, end)) : '';
  }
}

export const MenuIdMapService = new MenuIdMapServiceClass();
