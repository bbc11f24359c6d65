// On the phone an icon keeps its size beside a long label by itself; the web twin sees to that in browsers.
export {};
