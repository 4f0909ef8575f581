export const NAVIX_AI_PANEL_ID = 'NAVIX_AI_PANEL_ID';

/** The ids of the assistant panel's buttons in usage statistics. The feedback form has its own ids. */
export const NAVIX_AI_PANEL_TRACKING_IDS = {
  SEARCH_INPUT_SUBMIT: 'ec490136-9472-4ca6-a0a3-e4b4fe2ad793',
  SEARCH_INPUT_CLEAR: 'c639fca0-fa38-4bae-baab-0d02bf54b0d1',
  SOURCES_INFO: '164c02f4-f84a-4db4-86d8-2c946e2a142c',
  /** The beginning of the ids of the options for where to look for answers. A source's code follows. */
  SOURCE_OPTION: '04d2363a-40ba-4717-8823-8f706962481b',
  ANSWER_SOURCES: '68bd9c22-0cbd-45f1-b609-cfb513cfb2f6',
  COLLAPSE_PANEL: '7838bfce-3ef3-4859-9fe5-81f4c95204f4',
  CLOSE_PANEL: '97fd7753-5aa2-45b4-80ae-b2f9421d689f',
  EXPAND_PANEL: '8e5e8252-de9c-4952-87db-d13623672a10',
};
