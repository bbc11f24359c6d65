/** Light, middle and dark of each metal. */
const METALS: Record<string, [string, string, string]> = {
  bronze: ['#F2C49B', '#C47F45', '#7A4218'],
  silver: ['#FFFFFF', '#C3CCD6', '#66727F'],
  gold: ['#FFF1B8', '#EDBB2F', '#8F6400'],
  platinum: ['#F1F4FF', '#A3AFD6', '#46528A'],
  titanium: ['#C9D3DD', '#7C8B9B', '#222B35'],
  locked: ['#F3F4F6', '#E5E7EB', '#B4BAC4'],
};

/** Outlines on a grid of 24. */
const EMBLEMS: Record<string, string> = {
  pixel_perfect: 'M3 8h4l2-3h6l2 3h4v11H3zM12 10a3.2 3.2 0 1 0 .01 0',
  widget_welcome: 'M4 4h7v7H4zM4 14h7v6H4zM14 14h6v6h-6zM17 4v7M13.5 7.5h7',
  in_the_loop: 'M4 17h16l-2-3v-4a6 6 0 0 0-12 0v4zM10 20.5h4',
  deal_detective: 'M10.5 4a6.5 6.5 0 1 0 .01 0M15.5 15.5 20 20',
  lots_of_love: 'M12 20 4.5 12.5a4.8 4.8 0 0 1 7.5-6 4.8 4.8 0 0 1 7.5 6z',
  wheely_fun: 'M12 3a9 9 0 1 0 .01 0M12 3v18M4.2 7.5l15.6 9M4.2 16.5l15.6-9',
  spreading_the_deals: 'M21 4 3 11l7 3 3 7zM10 14 21 4',
  community_charisma: 'M4 5h16v11h-9l-4 4v-4H4zM8 9h8M8 12.5h5',
  breaking_a_sweat: 'M12 3c1 4 6 6 6 12a6 6 0 0 1-12 0c0-2 1-4 3-5l1 2c2-2 2.5-5 2-9z',
  ambassador: 'M9 5a3.5 3.5 0 1 0 .01 0M3 20c0-6 12-6 12 0M19 8v6M16 11h6',
  deal_police: 'M12 3l8 3v6c0 4-3 7-8 9-5-2-8-5-8-9V6zM8.5 12l2.5 2.5 4.5-5',
  loads_of_luck: 'M7 4h10v6a5 5 0 0 1-10 0zM7 6H3c0 4 2 5 4 5M17 6h4c0 4-2 5-4 5M12 15v5M8 20h8',
};

/** A coin with the badge's emblem; nothing for a badge or a metal that there is not. */
export function drawBadge(id: string, tier: string): string | undefined {
  const [metal, emblem] = [METALS[tier], EMBLEMS[id]];
  if (!metal || !emblem) return undefined;
  const [light, middle, dark] = metal;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="400" viewBox="0 0 100 100">
    <linearGradient id="rim" x2="1" y2="1"><stop stop-color="${light}"/><stop offset=".5" stop-color="${middle}"/><stop offset="1" stop-color="${dark}"/></linearGradient>
    <linearGradient id="face" x2="1" y2="1"><stop stop-color="${middle}"/><stop offset="1" stop-color="${light}"/></linearGradient>
    <circle cx="50" cy="50" r="49" fill="url(#rim)"/>
    <circle cx="50" cy="50" r="39" fill="url(#face)" stroke="${dark}" stroke-opacity=".35"/>
    <circle cx="50" cy="50" r="44" fill="none" stroke="${light}" stroke-width="1.6" stroke-dasharray="0 5.76" stroke-linecap="round"/>
    <path d="${emblem}" transform="translate(26 26) scale(2)" fill="none" stroke="${dark}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/>
  </svg>`;
}
