// A browser has it all.
export {}
