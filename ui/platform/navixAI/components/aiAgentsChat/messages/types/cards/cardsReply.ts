export { AiAgentCardCarouselMessageDisplay as Display } from './AiAgentCardCarouselMessageDisplay';
export {
  enrichCardCarouselPayload as enrichPayload,
  findCarouselGap as findGap,
} from './carouselCards';
