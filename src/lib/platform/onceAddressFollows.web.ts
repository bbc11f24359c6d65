import type * as Service from './onceAddressFollows';

const LOOK_AGAIN_MS = 16;
/** Both pages can have the same address. */
const GIVE_UP_MS = 1500;

/** No event tells of it in every browser, and of every way in which the router moves the address. */
export const onceAddressFollows: typeof Service.onceAddressFollows = (next) => {
  const left = window.location.href;
  const start = performance.now();
  const look = () => {
    const isWaiting = window.location.href === left && performance.now() - start < GIVE_UP_MS;
    if (isWaiting) setTimeout(look, LOOK_AGAIN_MS);
    else next();
  };
  look();
};
