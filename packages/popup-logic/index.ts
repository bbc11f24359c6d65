export * from './audience';
export * from './popup';
export * from './selectPopup';
export * from './trackPopupEvent';
