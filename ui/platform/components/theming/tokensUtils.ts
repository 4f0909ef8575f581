/*
 * Looks up fixed colours by name in one table. An empty name is a valid request for no colour,
 * while an unknown name is reported as a mistake.
 */
import { throwErrorInDev } from '../../core/errors/debugUtils';

/** Colours by name for drawings and charts, which can't read style sheets. */
const COLOR_TOKENS: Record<string, string> = {
  qnt_sys_color_success: '#1b7444',
  qnt_sys_color_warning: '#8a5300',
  qnt_sys_color_info: '#1c5fa8',
  qnt_sys_color_important: '#b3261e',
  qnt_sys_color_iconBg_success: '#edf7f1',
  qnt_sys_color_iconBg_warning: '#fff6e6',
  qnt_sys_color_iconBg_info: '#eef5fc',
  qnt_sys_color_iconBg_important: '#fdf0ef',
  qnt_sys_color_surface_light: '#fff',
  qnt_sys_color_ai_action_enabled: '#5b4bd6',
  qnt_sys_color_ai_action_hover: '#4637b8',
};

export function getColorTokens() {
  // This is the table itself, not a copy, so a change by a caller would affect later lookups.
  return COLOR_TOKENS;
}

export function getColorTokensNames() {
  return Object.keys(COLOR_TOKENS);
}

export function getColorTokenByName(name?: string) {
  if (!name) return '';
  if (Object.hasOwn(COLOR_TOKENS, name)) return COLOR_TOKENS[name];
  throwErrorInDev(
    `tokensUtils => getColorTokenByName: Token is not found, check the name of the token. Token "${name}" was not found.`,
  );
  // Reached when the report above doesn't throw, so callers have to expect undefined.
  return undefined;
}
