import { type Request, Router } from 'express';
import { type Language, languageOf, text } from '../data/languages';
import { helpRoles, type SupportTopic, supportTopics } from '../data/supportTopics';
import { settingsOf } from '../data/users';
import { toHelpAddress } from '../pages/documentationPages';
import { getSignedIn } from '../people';
import { fail } from '../refusals';
import type { Service } from '../Service';
import { needsRecalculation } from '../startJob';
import { isAbout, listChecklistTopics } from './helpContentRoutes';

const BASE = '/ui/personal-experience';
const HOME = 'dashboard/home';
/** The page whose help panel only has links. `NO_HELP` is the page without a help panel. */
const LINKS_ONLY = 'reports/charts';
const NO_HELP = 'employee/settings';

/** The content of the help panel on each page, the users' roles, and the topics that they have viewed. */
export function supportPanelRoutes(service: Service) {
  const router = Router();

  const getOwn = (request: Request) => {
    const { account_id } = getSignedIn(service, request);
    const own = service.data.helpSeen.get(account_id) ?? { viewed: new Set(), hidden: new Set() };
    service.data.helpSeen.set(account_id, own);
    return own;
  };

  router.get(`${BASE}/settings`, (request, response) => {
    const route = findRoute(request);
    const language = languageOf(request);
    const panel_name = PANEL_NAME[language];
    if (route === NO_HELP) return void response.json({ panel_name });
    const links = {
      panel_name,
      search_settings: { search_enabled: true, uid: 'worvio', url: toHelpAddress('') },
      direct_links: listDirectLinks(language),
    };
    if (route === LINKS_ONLY) return void response.json(links);
    const { viewed, hidden } = getOwn(request);
    const topics = [...supportTopics, ...listChecklistTopics(service, request)].filter(
      ({ id, routes }) => routes.some(isAbout(route)) && !hidden.has(id),
    );
    response.json({
      ...links,
      ...describeChat(getSignedIn(service, request).account_id),
      topics: topics.map((topic) => ({
        ...describeTopic(topic, language),
        is_viewed: viewed.has(topic.id),
      })),
      callouts: topics
        .filter(({ id }) => !viewed.has(id))
        .filter(
          ({ callout }) => !callout?.isAboutRecalculation || needsRecalculation(service, request),
        )
        .flatMap((topic) => describeCallout(topic, language)),
      role_optin_data: listOfferedRoles(service, request).map((role) => ({
        role: role.role,
        profile_name: role.profile_name[language],
        description: role.description[language],
      })),
    });
  });

  router.put(`${BASE}/settings/optin`, (request, response) => {
    const { action } = request.query;
    const role = action === 'CONFIRM' ? request.body?.role : '';
    const isOffered = listOfferedRoles(service, request).some((offered) => offered.role === role);
    if (role !== '' && !isOffered) {
      throw fail(400, 'UNKNOWN_ROLE', 'This role isn’t available.');
    }
    service.data.helpRoles.set(getSignedIn(service, request).account_id, role);
    response.json({});
  });

  // Marks help topics that the user has viewed, or whose callouts the user has closed.
  router.post(`${BASE}/triggers/view`, (request, response) => {
    for (const id of readTopicIds(request)) getOwn(request).viewed.add(id);
    response.json({});
  });

  // Hides help topics, or shows them again. Despite its name, `show_again: true` hides them.
  router.put(`${BASE}/triggers/view`, (request, response) => {
    const { hidden } = getOwn(request);
    for (const id of readTopicIds(request)) {
      if (request.body.show_again) hidden.add(id);
      else hidden.delete(id);
    }
    response.json({});
  });
  return router;
}

/** The roles, such as "Planner", that the help panel offers until the user accepts one or declines. */
export function listOfferedRoles(service: Service, request: Request) {
  const employee = getSignedIn(service, request);
  if (service.data.helpRoles.has(employee.account_id)) return [];
  return helpRoles.slice(0, settingsOf(employee).offeredRoles ?? 0);
}

const PANEL_NAME = { en: 'Help', de: 'Hilfe', fr: 'Aide' };

/** Screens of the classic site, with the client's pages about the same subject. */
const CLASSIC_SCREENS: Record<string, string> = { Timecards: 'time/timesheet' };

/** The route of the page whose help is requested, such as "dashboard/home". */
function findRoute({ query }: Request) {
  if (query.pageId) return CLASSIC_SCREENS[String(query.pageId)] ?? '';
  const route = String(query.url ?? '').replace(/^#/, '');
  return route === '' || route === 'home' ? HOME : route;
}

/**
 * Settings of the support chat. `chat_type` is for buttons that open the chat from a rich text, such as a
 * letter to all colleagues, and `chat_channel` is for the help panel.
 */
const describeChat = (accountId: number) => ({
  chat_type: { base_url: '/sandbox/desk', button_id: 'support', chat_type_id: 'support' },
  chat_channel: {
    name: 'Support',
    brand_id: 1,
    channel_id: 'support',
    environment_id: 'sandbox',
    thread_id: `thread-${accountId}`,
    customer_id: `customer-${accountId}`,
  },
});

const describeTopic = (
  { id, trigger, name, icon, type, canBeHidden }: SupportTopic,
  language: Language,
) => ({
  id,
  trigger_id: trigger,
  name: name[language],
  icon_name: icon,
  is_show_until_user_confirms: canBeHidden ?? false,
  content: {
    id,
    type,
    _links: {
      content: `${BASE}/${type === 'CONTENT_CHECKLIST' ? 'checklists' : 'contents'}/${id}`,
    },
  },
});

const describeCallout = ({ id, trigger, icon, callout }: SupportTopic, language: Language) =>
  callout
    ? [
        {
          event_id: id,
          event_name: id,
          trigger_id: trigger,
          title: callout.title[language],
          description: callout.description[language],
          icon,
          url_title: callout.link[language],
          url: callout.url,
          url_type: callout.url ? 'URL' : 'MY_TOPICS',
        },
      ]
    : [];

const readTopicIds = ({ body }: Request): string[] =>
  (body?.triggers ?? []).map(({ event_id }: { event_id: unknown }) => String(event_id));

const DIRECT_LINKS = [
  {
    groupType: 'DOCUMENTATION',
    title: text('Documentation', 'Dokumentation', 'Documentation'),
    groupURL: toHelpAddress(''),
  },
  {
    groupType: 'MY_LEARNING',
    title: text('How pay works', 'So entsteht der Lohn', 'Comprendre la paie'),
    groupURL: toHelpAddress('pay-period'),
  },
];

const listDirectLinks = (language: Language) =>
  DIRECT_LINKS.map(({ title, ...link }) => ({ ...link, groupTitle: title[language] }));
