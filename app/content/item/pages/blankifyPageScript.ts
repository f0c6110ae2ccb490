// The script of a fill-in-the-blank page: hides the answers, lets the user fill in each blank, and reports it.
import { blankScheme, changeFlags } from './pageMessages';

/** A function expression, as text. It needs jQuery, `postHeight` and `blanks`, the user's answers by key. */
export const blankifyPageScript = `function (isAndroid) {
  var $ = jQuery;
  var gap = '     ';
  var CHANGED = '${changeFlags.changed}';
  var UNCHANGED = '${changeFlags.unchanged}';

  function placeholderOf(text) {
    return text.replace(/\\S+|\\s/g, function (part) { return part.trim() ? gap : gap + part; }) + gap;
  }

  function show(blank, text) {
    blank.text(text).removeClass('blankify-activated').toggleClass('blankify-empty', !text.trim()).attr({
      role: 'button',
      tabindex: 0,
      'aria-label': blank.data('label') + ': ' + (text.trim() || 'empty'),
    });
  }

  function showAnswer(blank) {
    var answer = blanks[blank.attr('id')];
    if (!answer) show(blank, placeholderOf(blank.data('answer')));
    else show(blank, answer.indexOf('_____') === -1 ? answer : gap);
  }

  function valueOf(blank, text) {
    return text.trim() || placeholderOf(blank.data('answer'));
  }

  function post(blank, text, fields) {
    var entry = JSON.stringify({ key: blank.attr('id'), value: valueOf(blank, text) });
    postHeight(Object.assign({ blankifyHash: '${blankScheme}' + encodeURI(entry) }, fields));
  }

  function report(blank, text, flag) {
    if (flag === CHANGED) blanks[blank.attr('id')] = valueOf(blank, text);
    showAnswer(blank);
    post(blank, text, { hasChanged: flag });
  }

  function editInField(blank, text, value) {
    var field = $('<input type="text" class="blankify-input">')
      .attr('aria-label', blank.data('label'))
      .css('width', text.length < 40 ? text.length + 2 + 'ex' : '100%')
      .val(value);
    var hasDraft = false;
    function finish() {
      // Removing the field blurs it, which would report it again.
      field.off();
      report(blank, field.val(), hasDraft || field.val() !== value ? CHANGED : UNCHANGED);
    }
    field.on('input', function () {
      hasDraft = true;
      post(blank, field.val(), { hasChanged: CHANGED, isDraft: true });
    });
    field.on('change blur', finish).on('keydown', function (event) {
      event.stopPropagation();
      if (event.key !== 'Enter' || event.originalEvent.isComposing) return;
      event.preventDefault();
      finish();
      blank[0].focus();
    });
    blank.addClass('blankify-activated').removeClass('blankify-empty').append(field);
    field[0].focus();
    blank.removeAttr('role tabindex aria-label');
  }

  function ask(question, value) {
    // A dialog from an empty frame doesn't show the page's address.
    var frame = $('<iframe src="data:text/plain," hidden>').appendTo(document.documentElement);
    var prompt;
    try {
      prompt = frame[0].contentWindow.prompt.bind(frame[0].contentWindow);
    } catch (error) {
      // A sandboxed page can't reach its own frames.
      prompt = window.prompt.bind(window);
    }
    var answer = prompt(question, value);
    frame.remove();
    return answer;
  }

  function editInDialog(blank, text, value) {
    var answer = ask('Fill in the blank', value);
    if (answer !== null) report(blank, answer, CHANGED);
    else report(blank, text, UNCHANGED);
  }

  function edit(event) {
    event.preventDefault();
    var blank = $(event.currentTarget);
    var text = blank.text();
    if (!text) return;
    blank.text('');
    (isAndroid ? editInField : editInDialog)(blank, text, text.indexOf(gap) === 0 ? '' : text.trim());
  }

  // jQuery's own ready callback runs a turn later, when the answers may already have been painted.
  document.addEventListener('DOMContentLoaded', function () {
    $('span.blankify')
      .each(function (index) {
        var blank = $(this);
        blank.data({ answer: blank.text(), label: 'Blank ' + (index + 1) });
        showAnswer(blank);
      })
      .on('mousedown', function (event) {
        // Closing an open field now would reflow the text, and the click would miss this blank.
        if (event.target === this) event.preventDefault();
      })
      .on('click', edit)
      .on('keydown', function (event) {
        if (event.key === 'Enter' || event.key === ' ') edit(event);
      });
  });

  // The app posts all answers when one has changed, maybe in another view.
  window.addEventListener('message', function (event) {
    // Frames in the church's text can post, too.
    if (event.source) return;
    blanks = JSON.parse(event.data);
    $('span.blankify[role]').each(function () {
      showAnswer($(this));
    });
  });
}`;
