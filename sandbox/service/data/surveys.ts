/** The tabs of the workplace survey. */
export const surveyTabs = [
  { tab_id: 'overview', label: 'Overview' },
  {
    tab_id: 'results',
    label: 'Results',
    gptw_gateway_url: '/ta/survey/articles/listening.html',
    data_center: 'EU',
  },
];

/** Articles about surveys. `name` is the name of the article's file. */
export const articles = [
  {
    id: 1,
    name: 'listening',
    label: 'Listening sessions that lead somewhere',
    tag: 'Employee Well-being',
    publishedAt: '2024-02-12',
    paragraphs: [
      'People speak up when they see that it changes something. Start with one question a month, and tell everyone what came of the last one.',
      'Keep the group small, write down what was said in the words that were used, and name who takes care of it & by when.',
    ],
  },
  {
    id: 2,
    name: 'first-week',
    label: 'The first week: 5 habits & 1 checklist',
    tag: 'Recruitment & Onboarding',
    publishedAt: '2024-03-04',
    paragraphs: [
      'A desk, a badge and a lunch partner on day one do more than a welcome speech.',
      'Ask on Friday what was missing. The next newcomer profits from it.',
    ],
  },
  {
    id: 3,
    name: 'exit-talks',
    label: 'Exit talks without the awkward part',
    tag: 'Something new',
    publishedAt: '2024-03-18',
    paragraphs: ['Two weeks after the last day, people talk openly. Wait for it.'],
  },
];

/**
 * Statements refer to these areas by the exact text, so renaming one here means renaming it in
 * `statements` too.
 */
export const focusAreas = ['Trust', 'Fairness', 'Pride', 'Camaraderie'];

/**
 * The tens digit of an id follows the area's position in `focusAreas`: 21 is the first statement
 * on Fairness, the second area. Trust has two statements, with scores of 81 and 74, while the
 * other areas have one each. The texts are plain, with a bare "&", and need escaping where they go
 * into markup.
 */
export const statements = [
  { statement_id: 11, focusArea: 'Trust', text: 'My manager keeps promises.', score: 81 },
  { statement_id: 12, focusArea: 'Trust', text: 'I can ask anything & get an answer.', score: 74 },
  {
    statement_id: 21,
    focusArea: 'Fairness',
    text: 'Promotions go to those who earned them.',
    score: 58,
  },
  { statement_id: 31, focusArea: 'Pride', text: 'I tell others where I work.', score: 88 },
  {
    statement_id: 41,
    focusArea: 'Camaraderie',
    text: 'People here look out for each other.',
    score: 91,
  },
];

/**
 * The values have no ids of their own, so only their text or position tells them apart. The spans
 * of years don't overlap: exactly 2 or 5 years belong to the middle one.
 */
export const demographics = [
  { id: 'location', label: 'Location', values: ['Hamburg', 'Lyon', 'Newark', 'Pune'] },
  { id: 'tenure', label: 'Years with us', values: ['Under 2', '2 to 5', 'Over 5'] },
];

/**
 * These ids are unique only within this list, since `badges` also uses 1 and 2.
 */
export const benchmarks = [
  { id: 1, label: 'All industries', score: 69 },
  { id: 2, label: 'Logistics & engineering', score: 73 },
];

/**
 * Exactly one badge is the default, so making another one the default takes a change to both
 * flags.
 */
export const badges = [
  { id: 1, label: 'Certified 2024', isDefault: true },
  { id: 2, label: 'Certified 2023', isDefault: false },
];
