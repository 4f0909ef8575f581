import { getSiteSettings, type VideoHosts } from '../../../core/shell/siteSettings';

interface EmbedRule {
  pattern: RegExp;
  /** The address of the video's frame. "$1" stands for the pattern's first group. */
  url: string;
  width: number;
  height: number;
}

export interface VideoEmbed {
  url: string;
  width: number;
  height: number;
  allowFullscreen: boolean;
  isVideoAllScreens?: boolean;
}

const HOSTS = {
  youtube: { main: 'youtube.com', short: 'youtu.be', embed: 'www.youtube.com' },
  vimeo: { main: 'vimeo.com', short: '', embed: 'player.vimeo.com' },
  dailymotion: { main: 'dailymotion.com', short: 'dai.ly', embed: 'www.dailymotion.com' },
} satisfies Record<string, VideoHosts>;

const literal = (text: string) => text.replaceAll('.', '\\.');

/** The characters that end an address within other text, such as the markup of a frame. */
const END = '\\s"\'<>';

/** The patterns for the addresses of videos. The first one that matches counts. */
function getVideoEmbedRules(): EmbedRule[] {
  const { youtube, vimeo, dailymotion } = { ...HOSTS, ...getSiteSettings().videoHosts };
  const rule = (pattern: string, url: string, [width, height]: [number, number], flags = '') => ({
    pattern: new RegExp(pattern, flags),
    url: `//${url}`,
    width,
    height,
  });
  const inYoutube = (pattern: string, path: string) =>
    rule(pattern, `${youtube.embed}/embed/${path}`, [560, 314], 'i');
  const inVimeo = (pattern: string, path: string) =>
    rule(pattern, `${vimeo.embed}/video/${path}`, [425, 350]);
  const inDailymotion = (pattern: string) =>
    rule(pattern, `${dailymotion.embed}/embed/video/$1`, [480, 270]);
  return [
    inYoutube(`${literal(youtube.short)}/([\\w\\-?&=.]+)`, '$1'),
    inYoutube(`${literal(youtube.main)}([^${END}]+)v=([^&${END}]+)(&([a-z0-9&=\\-_]+))?`, '$2?$4'),
    inYoutube(`${youtube.main}/embed/([a-z0-9?&=\\-_]+)`, '$1'),
    inVimeo(`${literal(vimeo.main)}/([0-9]+)`, '$1?title=0&byline=0&portrait=0&color=8dc7dc'),
    inVimeo(`${literal(vimeo.main)}/([^${END}]*)/([0-9]+)`, '$2?title=0&byline=0'),
    inDailymotion(`${literal(dailymotion.main)}/video/([^_${END}]+)`),
    inDailymotion(`${literal(dailymotion.main)}/embed/video/([^_${END}]+)`),
    inDailymotion(`${literal(dailymotion.short)}/([^_${END}]+)`),
  ];
}

function buildEmbedUrl({ pattern, url }: EmbedRule, text: string) {
  const groups = pattern.exec(text) ?? [];
  const filled = groups.reduce(
    (address: string, group, index) => address.replace(`$${index}`, () => group ?? ''),
    url,
  );
  return filled.replace(/\?$/, '').replace(/^\/\//, 'https://');
}

/** Finds a video in a text, which can be an address or the markup of a frame. */
export function findVideoEmbed(text: string): VideoEmbed | undefined {
  const rule = getVideoEmbedRules().find(({ pattern }) => pattern.test(text));
  if (!rule) return undefined;
  const { width, height } = rule;
  return { url: buildEmbedUrl(rule, text), width, height, allowFullscreen: true };
}
