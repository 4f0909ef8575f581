import { Router } from '../../../ui/platform/core/router/Router';
import { sitePages } from '../sitePages';

/** Buttons on an agent's cards tell by the name of an event which page they lead to. */
export function followPageEvents() {
  for (const route of Object.keys(sitePages)) {
    window.addEventListener(`open-page:${route}`, () => Router.navigate(route));
  }
}
