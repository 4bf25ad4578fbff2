// Sets how the code is formatted, with lines of up to 140 characters.
module.exports = {printWidth: 140, singleQuote: true, bracketSpacing: false, bracketSameLine: true, arrowParens: 'avoid'};
